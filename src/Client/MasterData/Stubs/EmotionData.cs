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
    public float motion1_playTime, motion3_playTime, break_time;
    public bool loopFlag, weapon_Disp;
    public string action_tag_name = "";
    public int emotion_no, effect;

    /// <summary>The effect with which it begins, picked by a value that all players are sent.</summary>
    public EmotionEffectElement? GetRandomStartEffect(int randomValue) => null;
}
