namespace Condition;

/// <summary>What a condition keeps a character from doing.</summary>
[Flags]
public enum ConditionRestrictType
{
    None = 0,
    Skill = 1,
    Item = 2,
    Emotion = 4,
    Attack = 8,
    Jump = 16,
    Step = 32,
    SkillBoost = 64,
    Dash = 128,
    Move = 256,
    Mount = 512,

    /// <summary>Riding is left out, since a ride that has begun goes on.</summary>
    All = 511,
}
