/// <summary>The gestures that characters can make.</summary>
public sealed class EmotionData : DataParseAllDicAbstract<int, EmotionElement>
{
    /// <summary>Whether all may be used, released or not.</summary>
    public bool IsDebugEmotionMode { get; set; }

    public override bool Create(byte[]? bytes) => Create("Emotion", bytes, ReadKey, ReadElement, emotion => emotion.emotion_no);

    public EmotionElement? Find(int emotionNo) => FindInternal(emotionNo);

    /// <summary>The gesture that comes with an item.</summary>
    public EmotionElement? FindByItemNo(int itemNumber) => FindInternal(emotion => emotion.itemNumber == itemNumber);

    public List<EmotionElement> FindAll(Predicate<EmotionElement> predicate) => FindAllInternal(predicate);

    // The number stands behind everything else.
    static int ReadKey(BinaryStreamReader reader)
    {
        reader.Skip(2);
        for (var texts = 0; texts < 4; texts++)
            reader.SkipShortString();
        reader.Skip(4);
        reader.SkipString();
        reader.SkipShortString();
        reader.Skip(10);
        reader.SkipShortString();
        reader.Skip(13);
        return reader.ReadInt();
    }
}
