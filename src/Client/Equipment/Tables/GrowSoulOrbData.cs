/// <summary>Table of the beads (soul orbs) that can be improved, with the effects that become stronger.</summary>
public sealed class GrowSoulOrbData : DataParseAllDicAbstract<int, GrowSoulOrbElement>
{
    /// <summary>
    /// Records are stored under their item number, so Find needs the bead's itemNo.
    /// </summary>
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, orb => orb.itemNo);

    public GrowSoulOrbElement? Find(int itemNo) => FindInternal(itemNo);
}

public sealed class GrowSoulOrbElement : ITableRecord
{
    public int itemNo;
    public byte growType;
    public float initValue, growValue;
    public string[] options = [];

    /// <summary>
    /// The members number themselves from 0, so GrowType_STR is 1 and GrowType_RACE_RESIST_RATE is
    /// 11. A member inserted in the middle would shift the numbers of those after it.
    /// </summary>
    public enum GrowType
    {
        GrowType_None, GrowType_STR, GrowType_INT, GrowType_VIT, GrowType_MEN, GrowType_DEX, GrowType_MOVE_SPEED_RATE, GrowType_ATK_SPEED_RATE,
        GrowType_RACE_DAMAGE_RATE, GrowType_CAST_SPEED_RATE, GrowType_COOL_SPEED_RATE, GrowType_RACE_RESIST_RATE,
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref itemNo, "Items");
        c.U8(ref growType);
        c.F32(ref initValue);
        c.F32(ref growValue);
        // The options come as one text with '|' between them. Empty parts are dropped, so "A||B"
        // gives two options and an empty text gives an empty array.
        options = c.Str16(nameof(options)).Split('|', StringSplitOptions.RemoveEmptyEntries);
    }
}
