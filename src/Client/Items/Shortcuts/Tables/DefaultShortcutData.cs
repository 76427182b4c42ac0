/// <summary>Table of the default shortcut bars of new characters, for skills and gestures.</summary>
public sealed class DefaultShortcutData : DataAbstract<DefaultShortcutElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);
}

public sealed class DefaultShortcutElement : ShortcutRow, IEmotionShortcutElement
{
    /// <summary>ID of the gesture in the same slot of the shortcut bar for gestures.</summary>
    public int emoId;

    int IEmotionShortcutElement.emoId => emoId;

    public override void Fields(RecordCodec c)
    {
        base.Fields(c);
        c.I32(ref emoId, "Emotion");
    }
}
