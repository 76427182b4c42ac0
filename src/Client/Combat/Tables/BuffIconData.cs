/// <summary>Table of icons for effects that raise or lower a stat of the player's own character.</summary>
public sealed class BuffIconData : DataAbstract<BuffIconElement>
{
    public override bool Create(byte[]? bytes) => Create("BuffIcons", bytes, ReadElement);

    public BuffIconElement? Find(BuffIconElement.Target target, BuffIconElement.BuffType buffType) =>
        FindInternal(icon => icon.target == target && icon.buffType == buffType);
}

public sealed partial class BuffIconElement : ITableRecord
{
    public int id;
    public Target target;
    public BuffType buffType;
    public string icon_name = "", descText = "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.U8(ref target);
        c.U8(ref buffType);
        c.Str8(ref icon_name, "icons");
        c.Str16(ref descText, id, column: 1);
    }
}
