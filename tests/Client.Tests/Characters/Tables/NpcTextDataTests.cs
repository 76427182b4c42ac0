/*
 * Checks which numbered text an NPC says after a given count of earlier talks, using records
 * written by the elements' own field definitions and read back by the table.
 */
using static NPCElement;

public class NpcTextDataTests
{
    /// <summary>
    /// Number 2 is a gap below the highest number, 3, and gives an empty text; 9 lies above it and
    /// repeats the last one.
    /// </summary>
    [Theory]
    [InlineData(0, "first")]
    [InlineData(1, "second")]
    [InlineData(2, "")]
    [InlineData(3, "last")]
    [InlineData(9, "last")]
    public void NpcRepeatsLastTextAfterAllNumberedTextsWereShown(int count, string expected)
    {
        var table = new NpcTextData();
        NpcTextElement[] texts =
        [
            Text(0, "first"), Text(1, "second"), Text(3, "last"),
            new() { npc_no = 5, text_type = NpcTextType.Normal, special_conditions = 200, text = "other" },
        ];
        table.Create(TableFile.Write([.. texts.Select(text =>
        {
            using var writer = new BinaryStreamWriter();
            text.Fields(new RecordWriter(table, writer));
            return writer.ToBytes();
        })]));
        Assert.Equal(expected, table.GetCountText(5, count));
        Assert.Equal("", table.GetCountText(6, count));

        static NpcTextElement Text(byte count, string text) =>
            new() { npc_no = 5, text_type = NpcTextType.CountUp, special_conditions = count, text = text };
    }
}
