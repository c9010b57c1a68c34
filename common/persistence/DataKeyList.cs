namespace Marrowick;

/// <summary>Every key the game has saved, in the order of its first saving.</summary>
public sealed class DataKeyList
{
    public List<Data> ListKeyPlayerKey = [];

    public sealed class Data
    {
        public typeData type;
        public string key = "";
    }
}
