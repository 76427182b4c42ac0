/*
 * Feeds small text tables to TableCompiler and ConstantRows and compares either the records read
 * back or the exact error text. Tests write files into a temporary folder that serves as both
 * content and output folder, and write | for a tab to keep rows readable. Errors go through
 * _context, which counts them, into _log. References between tables are a second stage: they are
 * checked by CheckReferences only after compiling.
 */
using ContentTool.Build;
using ContentTool.Tables;

namespace ContentTool.Tests.Tables;

public sealed class TableCompilerTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("tables").FullName;
    readonly StringWriter _log = new();
    readonly StepContext _context;
    readonly TableCompiler _compiler;

    public TableCompilerTests()
    {
        _context = new(_folder, _folder, "", _log);
        _compiler = new(_context);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    byte[] Compile(DataAbstract table, string name, params string[] lines)
    {
        File.WriteAllLines(Path.Combine(_folder, name), lines.Select(line => line.Replace('|', '\t')));
        return _compiler.Compile(name, table, [TsvFile.Read(_context, name)]);
    }

    [Fact]
    public void GameReadsAllFieldTypesOfCompiledTable()
    {
        var table = new SampleData();
        // Compile returns the bytes and Create loads them again, so the checks below see what the
        // game would read.
        table.Create(Compile(table, "Samples",
            "# Every kind of field, in any order of columns.",
            "no|name|kind|rate|open|position|costs|prices|day|#note",
            "7|Flöte|Rare|-1.5|true|1, 2, 3|5,6; 7|1;2;3|2027/01/02|for the band",
            "",
            "8"));

        var sample = table.Find(7)!;
        Assert.Equal(("Flöte", SampleKind.Rare, -1.5f, true), (sample.name, sample.kind, sample.rate, sample.isOpen));
        Assert.Equal(new Vector3(1, 2, 3), sample.position);
        // Semicolons separate items and commas their parts. The second item, "7", lacks its count,
        // which becomes 0.
        Assert.Equal([(5, 6), (7, 0)], sample.costs);
        Assert.Equal([1, 2, 3], sample.prices);
        Assert.Equal(new DateTime(2027, 1, 2), sample.day);
        // Row 8 has one cell under ten columns; the missing ones count as empty.
        Assert.Equal("", table.Find(8)!.name);
        // The comment line, the empty line and the column #note must pass without a message.
        Assert.Equal("", _log.ToString());
    }

    /// <summary>
    /// Header, rows and expected message. The references can be wrong only in one place each: in
    /// "3|3" and "4|5" key 3 points to itself, which is allowed, and only 5 is missing.
    /// </summary>
    public static TheoryData<string, string, string> Faults => new()
    {
        { "no|name", "1|" + new string('a', 256), "Samples(2): error: name: The text has 256 bytes; 255 fit." },
        { "no|kind", "1|Raer", "kind: \"Raer\" is no SampleKind." },
        { "no|kind", "1|300", "kind: 300 is not between 0 and 255." },
        { "no|rate", "1|1,5", "rate: \"1,5\" is no number." },
        { "no|open", "1|1", "open: \"1\" is neither true nor false." },
        { "no|prices", "1|1;2;3;4", "prices: The list has 1 items too many." },
        { "no|costs", "1|1,2,3", "costs: An item has 1 parts too many." },
        { "no|nane", "1|a", "Samples: error: The table has no field nane." },
        { "no|no", "1|2", "The column no is there twice." },
        { "no", "1|2", "2 cells stand under 1 columns." },
        { "no", "3\n3", "Samples(3): error: The key 3 stands in Samples(2) already." },
        { "no|next", "3|3\n4|5", "Samples(3): error: next: Samples has no 5." },
        { "no|others", "3|0&3&5", "Samples(2): error: others: Samples has no 5." },
        { "no|icon", "1|sun\n2|moon", "Samples(3): error: icon: There is no moon among the icons." },
    };

    [Theory, MemberData(nameof(Faults))]
    public void TableErrorsReportFileAndLine(string header, string rows, string error)
    {
        Compile(new SampleData(), "Samples", [header, .. rows.Split('\n')]);
        // Names may be made known after compiling, because the icon is looked up only in
        // CheckReferences. There "sun" passes and "moon" does not.
        _compiler.Know("icons", ["sun"]);
        _compiler.CheckReferences();
        Assert.Contains(error, _log.ToString());
        // One mistake must give exactly one error, with no others following from it.
        Assert.Equal(1, _context.ErrorCount);
    }

    /// <summary>
    /// Semicolons separate commands and spaces their arguments. An unknown argument such as "flsh"
    /// is reported like a command. The kind of item matters as well: upStr is spelled the same as a
    /// stat name but is refused for RECOVERY.
    /// </summary>
    [Theory]
    [InlineData("blow 1.6; upAtkRat 30 15", "RECOVERY", "upAtkRat")]
    [InlineData("heal_condition blind flsh", "RECOVERY", "flsh")]
    [InlineData("upStr 5", "RECOVERY", "upStr")]
    [InlineData("Passive_Only; upStrr 5", "SLOT_ATTACH_ACCESSORY", "upStrr")]
    public void MisspelledCommandInScriptIsReported(string script, string kind, string word)
    {
        Compile(new ItemData(), "Items", "itemNo|itemsubKind|script", $"1|{kind}|{script}");
        Assert.Contains($"Items(2): error: script: There is no command {word}.", _log.ToString());
    }

    [Fact]
    public void TableCanBeSplitIntoSeveralFiles()
    {
        // Creates tables/Samples before writing, so "../Samples.tsv" can be resolved from there
        // and lands next to that folder.
        void Write(string name, string text) =>
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(_folder, "tables/Samples")).FullName, name), text.Replace('|', '\t'));
        Write("../Samples.tsv", "no|name\n1|drum");
        Write("winds.tsv", "no|rate\n4|2\n1|3");
        Write("strings.tsv", "name|no\nlute|9\nharp|3");

        var table = new SampleData();
        // A table with an error gives no bytes at all.
        Assert.Empty(_compiler.Compile("Samples", table, TableTexts.Read(_context, "Samples")));
        Assert.Equal("tables/Samples/winds.tsv(3): error: The key 1 stands in tables/Samples.tsv(2) already.", _log.ToString().Trim());

        Write("winds.tsv", "no|rate\n4|2");
        // A new context and compiler start without the error counted and the keys seen in the
        // first attempt.
        var context = new StepContext(_folder, _folder, "", _log);
        table.Create(new TableCompiler(context).Compile("Samples", table, TableTexts.Read(context, "Samples")));
        // The main file comes first, then those of the folder by name, strings before winds.
        // Within a file the rows keep their order: 9 stays before 3.
        Assert.Equal([(1, "drum", 0), (9, "lute", 0), (3, "harp", 0), (4, "", 2)], table.values.Select(sample => (sample.no, sample.name, sample.rate)));
    }

    (SampleData Table, JapaneseWords Japanese) Translate(string words, string? further = null)
    {
        var folder = Path.Combine(_folder, JapaneseWords.Folder);
        Directory.CreateDirectory(Path.Combine(folder, "Samples"));
        File.WriteAllText(Path.Combine(folder, "Samples.tsv"), words.Replace('|', '\t'));
        if (further is not null)
            File.WriteAllText(Path.Combine(folder, "Samples/strings.tsv"), further.Replace('|', '\t'));
        File.WriteAllText(Path.Combine(_folder, "Samples"), "no\tname\ticon\n1\tdrum\tsun\n2\tlute\tsun");
        var table = new SampleData();
        // The Japanese words must be read before compiling, because Compile puts them in place of
        // the English names and at the same time collects those names in japanese.English. No
        // Create is needed here: the test finds the records in the table after Compile.
        var japanese = JapaneseWords.Read(_context, "Samples")!;
        _compiler.Compile("Samples", table, [TsvFile.Read(_context, "Samples")], japanese);
        return (table, japanese);
    }

    [Fact]
    public void TableContainsJapaneseTextsAndExportsEnglishOnes()
    {
        // The words are split over two files, and both must reach the same table.
        var (table, japanese) = Translate("no|name\n1|太鼓", further: "no|name\n2|琵琶");
        Assert.Equal("", _log.ToString());
        Assert.Equal(("太鼓", "琵琶"), (table.Find(1)!.name, table.Find(2)!.name));
        // The keys consist of table, record key and the column number given in
        // SampleElement.Fields.
        Assert.Equal([("Samples/1/1", "drum"), ("Samples/2/1", "lute")], japanese.English);
    }

    /// <summary>
    /// Three ways to miss the table: a key it does not have, a key given twice, and a column whose
    /// text is the same in every language.
    /// </summary>
    [Theory]
    [InlineData("no|name\n1|太鼓\n3|笛", "Samples.tsv(3): error: The table has no no 3.")]
    [InlineData("no|name\n1|太鼓\n1|笛", "Samples.tsv(3): error: 1 stands in texts/japanese/Samples.tsv(2) already.")]
    [InlineData("no|icon\n1|月", "Samples.tsv: error: The table has no text icon that differs by language.")]
    public void WrongJapaneseRowsAreRefused(string words, string error)
    {
        Translate(words);
        Assert.Contains(error, _log.ToString());
    }

    [Fact]
    public void TableWithoutDeclaredRecordFieldsIsRefused()
    {
        Compile(new PlainData(), "Plain", "no", "1");
        Assert.Contains("PlainElement, the record of PlainData, does not declare its fields.", _log.ToString());
    }

    /// <summary>
    /// Declares constants the way the game does, by reading them. The name passed to the getter is
    /// the one allowed in the file, and the type of the default or of the row decides which values
    /// are valid.
    /// </summary>
    sealed class Constants : ConstTable
    {
        public int most => GetValue("Most", 5);
        public bool isOpen => GetValue("Open", false);
        public int[] colours => Numbers("Colours", "1,2");
        /// <summary>
        /// The star is replaced by each word of the list, so this declares BoxSize and CrateSize.
        /// </summary>
        public Func<string, int> sizes => Each("*Size", ["Box", "Crate"], 1);
        /// <summary>
        /// A list: its name may stand in several rows, with a whole number in value[0] and a time
        /// in value[1].
        /// </summary>
        public List<ConstElement> ways => Rows("Ways", typeof(int), typeof(TimeSpan));
    }

    /// <summary>
    /// The first three rows are valid and must leave the log empty. "Most|5||6" fails because Most
    /// reads only value[0], so a value further right would be ignored by the game.
    /// </summary>
    [Theory]
    [InlineData("Most|5", "")]
    [InlineData("CrateSize|5", "")]
    [InlineData("Ways|7|20:00", "")]
    [InlineData("Moost|5", "Consts(2): error: The game has no constant Moost. Nearest is Most.")]
    [InlineData("CarteSize|5", "Consts(2): error: The game has no constant CarteSize. Nearest is CrateSize.")]
    [InlineData("Most|1.5", "Consts(2): error: value[0]: \"1.5\" is not a whole number.")]
    [InlineData("Open|1", "Consts(2): error: value[0]: \"1\" is not true or false.")]
    [InlineData("Colours|1,2,", "Consts(2): error: value[0]: \"1,2,\" is not whole numbers with commas between them.")]
    [InlineData("Ways|7|soon", "Consts(2): error: value[1]: \"soon\" is not a time.")]
    [InlineData("Most|5||6", "Consts(2): error: value[2]: The game does not read it.")]
    public void OnlyConstantsDeclaredByGameAreAccepted(string row, string error)
    {
        File.WriteAllText(Path.Combine(_folder, "Consts"), $"const_name|value[0]|value[1]|value[2]\n{row}".Replace('|', '\t'));
        ConstantRows.Check<Constants>([TsvFile.Read(_context, "Consts")], _context);
        // Compares the entire log, so a second message would fail the test too.
        Assert.Equal(error, _log.ToString().Trim());
    }

    [Fact]
    public void ConstantListMustStayInOneFile()
    {
        // Both files repeat Ways, which is fine within one file. The last constant differs between
        // them, so that only Ways can collide.
        foreach (var (file, other) in (ReadOnlySpan<(string, string)>)[("a", "Most"), ("b", "BoxSize")])
            File.WriteAllText(Path.Combine(_folder, file), $"const_name\tvalue[0]\nWays\t1\nWays\t2\n{other}\t3");
        ConstantRows.Check<Constants>([TsvFile.Read(_context, "a")], _context);
        Assert.Equal("", _log.ToString());
        ConstantRows.Check<Constants>([TsvFile.Read(_context, "a"), TsvFile.Read(_context, "b")], _context);
        // Only the start is compared, because the second Ways row of b may be reported as well.
        // The check above ensured that the log was empty before.
        Assert.StartsWith("b(2): error: Ways stands in a(2) already.", _log.ToString());
    }
}
