namespace Marrowick;

/// <summary>Tells what the game takes, what it gives, and whose work is in it.</summary>
public sealed class TermsUI() : InfoUI("Terms",
    (new CoinIcon(), "Terms_Money"), (new Picture("wrapped-gift"), "Terms_Worth"), (new Picture("artist-palette"), "Terms_Makers"));
