/// <summary>
/// Checks the text that LogUtil builds for messages and for arbitrary objects. The expected texts
/// stand beside the calls in one table, which a single test compares row by row. A separate test
/// covers an object that refers to itself.
/// </summary>
public class LogUtilTests
{
    /// <summary>
    /// The private field of the base class must appear in the dump, after the fields of the derived
    /// class, while the Hidden property must not.
    /// </summary>
    class Base { int _hidden = 7; public int Hidden => _hidden; }
    class Thing : Base { public string name = "a"; public Thing? next; public DayOfWeek day = DayOfWeek.Friday; public TimeSpan time = TimeSpan.FromSeconds(1); }
    struct Nothing;

    /// <summary>
    /// Message values are read in pairs, so the last "b", which has no partner, is dropped. An
    /// array of 12 shows its first 11 elements and then the full count.
    /// </summary>
    public static TheoryData<string, string> Texts => new()
    {
        { LogUtil.CreateLog("white", "Title", "", "a", 1, "b"), "<color=white>Title</color>\na:1\n" },
        { LogUtil.CreateErrorLog("Title"), "<color=red>Title</color>\n" },
        { LogUtil.CreateWarningLog("Title", "here"), "<color=yellow>Title：here</color>\n" },
        { LogUtil.ObjectMemberToString((1, "x")), "Item1=1\nItem2=x\n" },
        { LogUtil.DictionaryToString(new Dictionary<int, string> { [3] = "c" }), "3=c\n" },
        { LogUtil.ObjectToLogText(null), "null" },
        { LogUtil.ObjectToLogText(1.5f), "1.5" },
        { LogUtil.ObjectToLogText(DayOfWeek.Wednesday), "\"Wednesday(3)\"" },
        { LogUtil.ObjectToLogText(Enumerable.Range(0, 12).ToArray()), "[" + string.Join(",\n", Enumerable.Range(0, 11)) + "...(12)]" },
        { LogUtil.ObjectToLogText(new[] { 1, 2 }), "[1,\n2]" },
        { LogUtil.ObjectToLogText(new Nothing()), "Empty" },
        { LogUtil.ObjectToLogText(new Thing { next = new() }),
            """
            "name":a,
            "next":{
             "name":a,
             "next":null,
             "day":"Friday(5)",
             "time":00:00:01,
             "_hidden":7
            },
            "day":"Friday(5)",
            "time":00:00:01,
            "_hidden":7
            """ },
    };

    [Fact]
    public void LogTextsShowValuesReadably() => Assert.All(Texts, row => Assert.Equal(row.Data.Item2, row.Data.Item1));

    [Fact]
    public void ObjectThatReferencesItselfCanBeLogged()
    {
        var thing = new Thing();
        thing.next = thing;
        // Only the return matters here: following the reference without limit would never end.
        Assert.NotEmpty(LogUtil.ObjectToLogText(thing));
    }
}
