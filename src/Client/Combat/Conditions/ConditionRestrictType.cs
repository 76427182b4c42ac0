namespace Condition;

/// <summary>Actions that a status condition, such as a stun, can prevent.</summary>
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

    /// <summary>All actions except riding, because a character that is already riding can continue.</summary>
    All = 511,
}
