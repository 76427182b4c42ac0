/// <summary>What lies on the bars of a new character, skills and emotions alike.</summary>
public sealed class DefaultShortcutData : DataAbstract<DefaultShortcutElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);
}

public sealed class DefaultShortcutElement : ShortcutRow, IEmotionShortcutElement
{
    /// <summary>The emotion at the same place of its own bar.</summary>
    public int emoId;

    int IEmotionShortcutElement.emoId => emoId;

    public override void Fields(RecordCodec c)
    {
        base.Fields(c);
        c.I32(ref emoId, "Emotion");
    }
}
