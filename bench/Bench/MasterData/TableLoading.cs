/*
 * Compares two ways to load a table: parsing each record during Create, or holding the bytes until
 * a record is needed. Setup writes one file, and all benchmarks load it into the same two table
 * objects, so each run of Create replaces what the run before has loaded. Both tables share one
 * record type and differ only in their base class.
 */
using BenchmarkDotNet.Attributes;

/// <summary>Loads 50,000 records. That should take 0.3 s at most.</summary>
public class TableLoading
{
    const int Records = 50_000;

    readonly ParsedAtLoad _parsedAtLoad = new();
    readonly ParsedOnLookup _parsedOnLookup = new();
    byte[] _file = [];

    [GlobalSetup]
    public void Write()
    {
        using var writer = new BinaryStreamWriter();
        var elements = new byte[Records][];
        for (var i = 0; i < Records; i++)
        {
            // The writer is reused, so it must be emptied first, or each element would also
            // contain the records before it.
            writer.SetLength(0);
            new WideElement { no = i + 1 }.Fields(new RecordWriter(_parsedAtLoad, writer));
            elements[i] = writer.ToBytes();
        }
        _file = TableFile.Write(elements);
    }

    [Benchmark]
    public void ParseAtLoad() => _parsedAtLoad.Create(_file);

    [Benchmark]
    public void HoldUntilLookup() => _parsedOnLookup.Create(_file);

    [Benchmark]
    public int HoldAndParseAll()
    {
        // Reading the values after Create adds the work that HoldUntilLookup puts off.
        _parsedOnLookup.Create(_file);
        return _parsedOnLookup.values.Count;
    }

    sealed class ParsedAtLoad : DataParseImmediateDicAbstract<int, WideElement>
    {
        public override bool Create(byte[]? bytes) => Create("Wide", bytes, reader => reader.ReadInt(), ReadElement, row => row.no);
    }

    sealed class ParsedOnLookup : DataParseRecordDicAbstract<int, WideElement>
    {
        public override bool Create(byte[]? bytes) => Create("Wide", bytes, reader => reader.ReadInt(), ReadElement, row => row.no);
    }

    /// <summary>A record with about as many columns as a skill or a monster has.</summary>
    sealed class WideElement : ITableRecord
    {
        public int no;
        public string name = "a name of some length";
        public string description = "a description that is somewhat longer than the name";
        public readonly int[] numbers = new int[20];
        public readonly float[] rates = new float[10];
        public bool isOpen;

        public void Fields(RecordCodec c)
        {
            // The order of these calls is the order of the values in a record. The number comes
            // first because the tables read the key as a single int.
            c.I32(ref no);
            c.Str8(ref name, no, column: 1);
            c.Str16(ref description, no, column: 2);
            c.Each(numbers, static (RecordCodec c, ref int number) => c.I32(ref number));
            c.Each(rates, static (RecordCodec c, ref float rate) => c.F32(ref rate));
            c.Bool(ref isOpen);
        }
    }
}
