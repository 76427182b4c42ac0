public sealed class EmotionData : DataParseAllDicAbstract<int, EmotionElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class EmotionElement;
