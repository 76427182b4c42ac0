/// <summary>Table of the effects of beads (soul gems) in slots.</summary>
public sealed class SlotBuffData : DataParseRecordDicAbstract<int, SlotBuffElement>
{
    public override bool Create(byte[]? bytes) => Create("SlotBuff", bytes, reader => reader.ReadInt(), ReadElement, buff => buff.slot_buff_id);

    public SlotBuffElement? Find(int slot_buff_id) => FindInternal(slot_buff_id);
    public string GetBuffText(int slot_buff_id) => Find(slot_buff_id)?.buff_info_text ?? "";
}

public sealed class SlotBuffElement : ITableRecord
{
    string _buff_info_text = "";

    public int slot_buff_id;

    /// <summary>Whether the effects of several beads of this type add up.</summary>
    public bool isOverlap;

    /// <summary>Whether the effect also counts if the equipment with the slot is in the rune case.</summary>
    public bool isReflectedCrystalCase;

    public string buff_info_text
    {
        get => isOverlap ? _buff_info_text : _buff_info_text + StringTable.GetStringTable(StringTable.TableData.SlotBuffDataUI1);
        set => _buff_info_text = value;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref slot_buff_id);
        c.Skip(4);
        c.Bool(ref isOverlap);
        c.Str8(ref _buff_info_text, slot_buff_id, column: 1);
        c.Skip(1);
        var reflected = isReflectedCrystalCase ? 1 : 0;
        c.I32(ref reflected, name: nameof(isReflectedCrystalCase));
        isReflectedCrystalCase = reflected > 0;
    }
}
