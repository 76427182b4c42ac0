/// <summary>A row that describes the contents of a slot on the bar, from any source.</summary>
public interface IShortcutElement
{
    int pageIndex { get; }
    int slotIndex { get; }
    ShortcutKind kind { get; }
    int id { get; }

    /// <summary>Unique number of the item, for slots that hold a single item; otherwise 0.</summary>
    long uid { get; }
}

public interface IEmotionShortcutElement
{
    int pageIndex { get; }
    int slotIndex { get; }

    /// <summary>Number of the gesture; 0 for none.</summary>
    int emoId { get; }
}

public readonly record struct ShortcutElement(int pageIndex, int slotIndex, ShortcutKind kind, int id, long uid = 0) : IShortcutElement;

public readonly record struct EmotionShortcutElement(int pageIndex, int slotIndex, int emoId) : IEmotionShortcutElement;
