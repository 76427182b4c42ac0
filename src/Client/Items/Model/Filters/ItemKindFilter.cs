using static ItemElement;

namespace Morvik.Filter;

/// <summary>Accepts items of certain types. Items without a type and quest items are always accepted.</summary>
public sealed class ItemKindFilter
{
    /// <summary>Accepted types, with one bit per type.</summary>
    public byte KindFlag { get; private set; }

    public void AllOff() => KindFlag = 0;

    public void AllOn()
    {
        foreach (var kind in Enum.GetValues<NewItemKind>().Where(kind => !AlwaysPasses(kind)))
            AddKind(kind);
    }

    public ItemKindFilter AddKind(NewItemKind kind)
    {
        KindFlag |= (byte)(1 << (int)kind);
        return this;
    }

    public bool Check(NewItemKind kind) => AlwaysPasses(kind) || (KindFlag & 1 << (int)kind) != 0;

    static bool AlwaysPasses(NewItemKind kind) => kind is NewItemKind.ASTERISK or NewItemKind.QUEST;
}
