/// <summary>A row that puts something on the bar, wherever it comes from.</summary>
public interface IShortcutElement
{
    int pageIndex { get; }
    int slotIndex { get; }
    ShortcutKind kind { get; }
    int id { get; }

    /// <summary>The one item that is meant, where a number of its kind is not enough.</summary>
    long uid { get; }
}

public interface IEmotionShortcutElement
{
    int pageIndex { get; }
    int slotIndex { get; }

    /// <summary>0 for none.</summary>
    int emoId { get; }
}

public readonly record struct ShortcutElement(int pageIndex, int slotIndex, ShortcutKind kind, int id, long uid = 0) : IShortcutElement;

public readonly record struct EmotionShortcutElement(int pageIndex, int slotIndex, int emoId) : IEmotionShortcutElement;
