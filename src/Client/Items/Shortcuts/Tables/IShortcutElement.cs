/// <summary>A row with the contents of a slot on the shortcut bar. It can come from different tables or from the server.</summary>
public interface IShortcutElement
{
    int pageIndex { get; }
    int slotIndex { get; }
    ShortcutKind kind { get; }
    int id { get; }

    /// <summary>Unique ID of the item, for slots that contain an individual item; otherwise 0.</summary>
    long uid { get; }
}

public interface IEmotionShortcutElement
{
    int pageIndex { get; }
    int slotIndex { get; }

    /// <summary>ID of the gesture; 0 for none.</summary>
    int emoId { get; }
}

public readonly record struct ShortcutElement(int pageIndex, int slotIndex, ShortcutKind kind, int id, long uid = 0) : IShortcutElement;

public readonly record struct EmotionShortcutElement(int pageIndex, int slotIndex, int emoId) : IEmotionShortcutElement;
