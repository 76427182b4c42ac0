/// <summary>Kinds of contents in a slot of the bar, with the numbers that tables, server and device use.</summary>
public enum ShortcutKind
{
    Non = 0,
    Skill = 1,
    Item = 2,
    Emotion = 3,
    Attack = 4,
    Jump = 5,
    Step = 6,
    SkillBoost = 7,
    Mount = 8,

    /// <summary>A skill that works only after the character has learned it.</summary>
    LearnedSkill = 9,

    /// <summary>A single item with its unique number.</summary>
    ItemUID = 10,
}

/// <summary>Classes that hold the contents of a slot while the game runs.</summary>
public enum ShortCutDataType { NONE, ITEM, SKILL, EMOTION, SPECIAL }

/// <summary>Modes of the bar, each with its own group of slots.</summary>
public enum ShortcutMode { Normal, Emotion, Transform }
