public sealed class EmotionData : DataParseAllDicAbstract<int, EmotionElement>
{
    public override bool Create(byte[]? bytes) => false;

    public EmotionElement? Find(int emotionNo) => null;
}

public sealed class EmotionElement
{
    public string emotion_name = "", iconPath = "";
    public byte weapon_category;
    public string motion_type1 = "", motion_type2 = "", motion_type3 = "";
    public float motion1_playTime;
    public bool loopFlag;
}
