/// <summary>Table of the gestures.</summary>
public sealed class EmotionData : DataParseAllDicAbstract<int, EmotionElement>
{
    /// <summary>Whether the player can use all gestures, even locked ones. For debugging.</summary>
    public bool IsDebugEmotionMode { get; set; }

    public override bool Create(byte[]? bytes) => Create("Emotion", bytes, ReadKey, ReadElement, emotion => emotion.emotion_no);

    public EmotionElement? Find(int emotionNo) => FindInternal(emotionNo);

    /// <summary>Returns the gesture that an item unlocks.</summary>
    public EmotionElement? FindByItemNo(int itemNumber) => FindInternal(emotion => emotion.itemNumber == itemNumber);

    public List<EmotionElement> FindAll(Predicate<EmotionElement> predicate) => FindAllInternal(predicate);

    // The key, which is the gesture's ID, is the last field of a record, so all other fields are skipped.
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
