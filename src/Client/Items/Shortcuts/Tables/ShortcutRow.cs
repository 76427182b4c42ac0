/// <summary>Common fields of the rows in all tables for shortcut bars.</summary>
public abstract class ShortcutRow : IShortcutElement, ITableRecord
{
    /// <summary>Page and slot, combined in a single number.</summary>
    public byte position;
    public ShortcutKind kind;
    public int id;

    public int pageIndex => FixedShortcutData.ExtractionPageSlotIndex(position).page;
    public int slotIndex => FixedShortcutData.ExtractionPageSlotIndex(position).slot;

    ShortcutKind IShortcutElement.kind => kind;
    int IShortcutElement.id => id;
    long IShortcutElement.uid => 0;

    public virtual void Fields(RecordCodec c)
    {
        c.U8(ref position);
        c.U8(ref kind);
        c.I32(ref id, kind switch { ShortcutKind.Skill => "SkillItems", ShortcutKind.Item => "Items", ShortcutKind.Emotion => "Emotion", _ => null });
    }
}
