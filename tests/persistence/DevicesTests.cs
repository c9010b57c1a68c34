namespace Marrowick.Tests;

/// <summary>Base class for tests of several devices that share a cloud. Each device runs a game of its own.</summary>
public abstract class DevicesTests : IDisposable
{
    private protected readonly CloudFile m_File = new();

    public void Dispose() => m_File.Dispose();

    private protected DeviceGame Started(int level, int coins)
    {
        var game = new DeviceGame(m_File).With(level, coins);
        game.Start();
        game.Run(4);
        return game;
    }

    private protected DeviceGame AtHome(int level, DateTime? now = null, Trouble trouble = Trouble.None)
    {
        var game = new DeviceGame(m_File).With(level, 500);
        game.World.Watched = false;
        game.Services.Trouble = trouble;
        if (now is { } time) game.World.Clock.Set(time);
        App.StartAtHome(game.World);
        ClimbTests.SetNumbers();
        game.Save = CloudSaveManager.Ins;
        game.Save.Initialized(() => { });
        return game.Run(5);
    }
}
