namespace Condition;

/// <summary>Actions that a condition can prevent.</summary>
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

    /// <summary>All actions except riding, since a ride that has begun continues.</summary>
    All = 511,
}
