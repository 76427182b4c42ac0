using static ItemElement;

namespace Morvik.Filter;

/// <summary>Lets some kinds of items pass. What has no kind, or belongs to a quest, always does.</summary>
public sealed class ItemKindFilter
{
    /// <summary>A bit for each kind.</summary>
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
