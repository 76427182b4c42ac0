using FieldPlayerControllerInfo;

namespace Condition;

/// <summary>What ails a character, and what that keeps it from doing. Nothing does yet.</summary>
public partial class FieldPlayerConditionManager(FieldPlayerController owner)
{
    protected readonly FieldPlayerController owner = owner;

    public void SetCondition(ConditionInfo info)
    {
    }

    public void SetBuf(FieldPlayerController.IncompleteBufInfo bufInfo)
    {
    }

    /// <summary>Runs once a frame.</summary>
    public virtual void UpdateCondition(float deltaTime)
    {
    }

    public bool IsAnyCondition() => false;
    public bool IsRestrictAction(ConditionRestrictType type) => false;
    public bool IsRestrictSkill(int skillItemNo) => false;
    public bool IsAnimationEnable() => true;

    /// <summary>What becomes of the stick's input.</summary>
    public Vector2 AdjustInput(float x, float y) => new(x, y);

    /// <summary>Ends everything.</summary>
    public virtual void StartNormal()
    {
    }
}
