/// <summary>A gesture. It has either a single animation, or three: one to begin, one that repeats, and one to end.</summary>
public sealed class EmotionElement : TableSetMember, ITableRecord
{
    public enum ReleaseType : byte { Free, Paid, Quest }

    /// <summary>Category of the weapon that the animations require; 0 if they adapt to the character's weapon.</summary>
    public byte weapon_category;
    public string emotion_name = "", emotion_Description = "", iconPath = "";
    public string motion_type1 = "", motion_type2 = "", motion_type3 = "";

    /// <summary>Duration of the first and of the last animation in seconds, used if the animations themselves are not loaded.</summary>
    public float motion1_playTime, motion3_playTime;

    /// <summary>Length in seconds of the gesture's final part, in which the player can interrupt it.</summary>
    public float break_time;

    /// <summary>Whether sheathed weapons stay visible during the gesture. Drawn weapons are always hidden.</summary>
    public bool weapon_Disp;
    public bool loopFlag;

    /// <summary>Kind of object that the gesture needs nearby, such as a chair.</summary>
    public string action_tag_name = "";
    public int clear_quest, itemNumber;

    /// <summary>ID of the group of effects from which the opening effect is selected.</summary>
    public int effect;
    public int emotion_no;

    public ReleaseType releaseType => clear_quest > 0 ? ReleaseType.Quest : itemNumber > 0 ? ReleaseType.Paid : ReleaseType.Free;

    /// <summary>Returns the gesture's opening effect, selected by a random value that all clients receive.</summary>
    public EmotionEffectElement? GetRandomStartEffect(int random_value) => tables.emotionEffectData.GetRandomEffect(effect, random_value);

    public void Fields(RecordCodec c)
    {
        c.Skip(1);
        c.U8(ref weapon_category);
        c.Str8(ref emotion_name);
        c.Str8(ref motion_type1, "motion types");
        c.Str8(ref motion_type2, "motion types");
        c.Str8(ref motion_type3, "motion types");
        c.F32(ref motion1_playTime);
        c.Str16(ref emotion_Description);
        c.Str8(ref iconPath, "emotion icons");
        c.Bool(ref weapon_Disp);
        c.Bool(ref loopFlag);
        c.F32(ref break_time);
        c.F32(ref motion3_playTime);
        c.Str8(ref action_tag_name);
        c.Skip(1);
        c.I32(ref clear_quest, "Quests");
        c.I32(ref effect, "EmotionEffects");
        c.I32(ref itemNumber, "Items");
        c.I32(ref emotion_no);
        c.InLanguage(ref emotion_name, emotion_no, column: 1);
        c.InLanguage(ref emotion_Description, emotion_no, column: 2);
    }
}
