/// <summary>Types of contents for a slot on the shortcut bar. The values are the same in tables, on the server and on the device.</summary>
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

    /// <summary>An individual item, identified by its unique ID.</summary>
    ItemUID = 10,
}

/// <summary>Types of the objects that represent a slot's contents while the game is running.</summary>
public enum ShortCutDataType { NONE, ITEM, SKILL, EMOTION, SPECIAL }

/// <summary>Modes of the shortcut bar. Each mode has its own slots.</summary>
public enum ShortcutMode { Normal, Emotion, Transform }
