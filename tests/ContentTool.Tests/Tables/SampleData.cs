/*
 * Defines small tables with which the compiler tests try the field types. SampleElement.Fields
 * describes the record once for both directions: a codec either reads bytes or takes cells from a
 * text row and writes them. PlainData is the counterpart whose record declares no fields, which
 * the compiler must refuse.
 */
using System.Globalization;

namespace ContentTool.Tests.Tables;

/// <summary>
/// The gap before 5 shows whether the value of the name is stored rather than its position.
/// </summary>
public enum SampleKind : byte { Common, Rare = 5 }

public sealed class SampleData : DataParseRecordDicAbstract<int, SampleElement>
{
    public override bool Create(byte[]? bytes) => Create("Samples", bytes, reader => reader.ReadInt(), ReadElement, sample => sample.no);
    public SampleElement? Find(int no) => FindInternal(no);
}

/// <summary>A record for tests with one field of every type.</summary>
public sealed class SampleElement : ITableRecord
{
    public int no;
    public string name = "", icon = "";
    public SampleKind kind;
    public float rate;
    public bool isOpen;
    public Vector3 position;
    /// <summary>
    /// The array length fixes how many items a record holds: a shorter list leaves zeros, a longer
    /// one is an error.
    /// </summary>
    public readonly (int item, int count)[] costs = new (int, int)[2];
    public readonly int[] prices = new int[3];
    public DateTime day;
    public int next;
    public int[] others = [];

    public void Fields(RecordCodec c)
    {
        // The order of these calls is the byte layout. Columns in the text are found by name and
        // may stand in any order.
        c.I32(ref no);
        c.Skip(4);
        // The column number marks a text that differs by language: with key 1 it becomes
        // Samples/1/1. The icon below has none and cannot be translated.
        c.Str8(ref name, no, column: 1);
        c.SkipStr8();
        c.SkipStr16();
        c.U8(ref kind);
        c.F32(ref rate);
        c.Bool(ref isOpen, "open");
        c.Vector(ref position);
        c.Each(costs, static (RecordCodec c, ref (int item, int count) cost) =>
        {
            c.I32(ref cost.item);
            c.I16(ref cost.count);
        });
        c.Each(prices, static (RecordCodec c, ref int price) => c.I32(ref price));
        day = DataAbstract.ParseDateTime(c.Str8("day"), DataAbstract.UnlimitStartDate);
        // Where this does not hold, the fields below keep their defaults.
        if (c.buildVersion >= 9 && c.More)
        {
            c.I32(ref next, "Samples");
            c.Str8(ref icon, "icons");
            // "0&3&5" becomes 0, 3, 5 and an empty cell an empty array.
            others = [.. c.Str8("others").Split('&', StringSplitOptions.RemoveEmptyEntries).Select(no => int.Parse(no, CultureInfo.InvariantCulture))];
            // Registers the numbers as keys of Samples, to be checked later; 0 counts as no
            // reference.
            c.Refer(nameof(others), "Samples", others);
        }
    }
}

public sealed class PlainData : DataAbstract<PlainElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);
}

public sealed class PlainElement;
