/*
 * Checks how JsonText writes the fields of a record, reads them back and treats text that doesn't
 * fit. Record, with its base class and Inner, offers one field of each kind that matters, along
 * with members that must be left out. Most results are compared as written text, because these
 * classes have no equality of their own.
 */
namespace Marrowick.Tests;

public class JsonTextTests
{
    enum Kind { None, Big = 4 }

    class Base
    {
        public int First = 1;
    }

    sealed class Inner
    {
        public string Name = "inner";
        public Inner? Same = null;
    }

    /// <summary>
    /// The action, the computed property and the static field must not appear in the text. The
    /// largest long shows that digits aren't lost by way of a double.
    /// </summary>
    sealed class Record : Base
    {
        public float Share = .5f;
        public Kind Kind = Kind.Big;
        public string? Text;
        public List<Inner>? Rows;
        public int[] Numbers = [1, 2];
        public long Ticks = long.MaxValue;
        public bool On = true;
        public Action NotStored = () => { };
        public int Computed => 5;
        public static int Shared = 3;
    }

    [Fact]
    public void WritesFieldsInOrderWithNothingAbsent() => Assert.Equal(
        """{"First":1,"Share":0.5,"Kind":4,"Text":"","Rows":[],"Numbers":[1,2],"Ticks":9223372036854775807,"On":true}""",
        JsonText.Write(new Record()));

    /// <summary>
    /// Compares only the beginning, because Inner contains its own type and the defaults nest
    /// further.
    /// </summary>
    [Fact]
    public void AbsentRecordIsWrittenAsOneOfDefaults() =>
        Assert.StartsWith("""{"Name":"ä\"","Same":{"Name":"inner","Same":{""", JsonText.Write(new Inner { Name = "ä\"" }));

    [Fact]
    public void ReadsBackWhatItWrote()
    {
        // These values differ from the defaults, so one that is lost on the way shows up.
        var record = new Record
        {
            Kind = Kind.None, Text = "línea\n", Rows = [new Inner { Name = "a" }], Numbers = [], Ticks = -5, On = false, Share = 1e-7f,
        };
        foreach (var indented in new[] { false, true })
        {
            var text = JsonText.Write(record, indented);
            Assert.Equal(indented, text.Contains('\n'));
            Assert.Equal(JsonText.Write(record), JsonText.Write(JsonText.Read<Record>(text)!));
        }
    }

    [Fact]
    public void MissingAndForeignMembersKeepWhatStoodThere()
    {
        // A wrong type, null for an enum and a number too large for an int each leave the default,
        // without an exception.
        var record = JsonText.Read<Record>("""{"On":0,"Share":"x","Kind":null,"Numbers":{},"Unknown":[1],"First":99999999999}""")!;
        Assert.Equal(JsonText.Write(new Record()), JsonText.Write(record));

        record.Text = "kept";
        // Members that the text omits stay, so Text is still "kept". An empty record in a list
        // gets the defaults of Inner.
        JsonText.Overwrite("""{"First":2,"Rows":[{},{"Name":"b"}]}""", record);
        Assert.Equal((2, "kept", "inner", "b"), (record.First, record.Text, record.Rows![0].Name, record.Rows[1].Name));
    }

    [Fact]
    public void BlankTextGivesNothingAndMalformedTextNamesTheRecord()
    {
        Assert.Null(JsonText.Read<Record>(" "));
        Assert.Contains("Record", Assert.Throws<FormatException>(() => JsonText.Read<Record>("""{"First":""")).Message);
        // Valid JSON, but a list where a record is expected.
        Assert.Throws<FormatException>(() => JsonText.Read<Record>("[1]"));
    }
}
