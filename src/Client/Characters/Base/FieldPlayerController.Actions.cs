using Condition;
using FieldPlayerControllerInfo;

// So far others are only seen to go where they act, and to face their target.
public partial class FieldPlayerController
{
    /// <summary>Its hits are reported from wherever it is, so that it must be there.</summary>
    public bool force_send_collision;

    /// <summary>Metres a second with which somebody rushes at the target of a skill.</summary>
    public const float autoApproachSpeed = 12;
    public const float TIME_TIMEOUT_AUTOAPPROCH = 1;

    public LongTimeSkillInfo[] usingLongTimeSkillS { get; private set; } = [];

    public void SetAdjustMove(Vector3 position, Vector3 target, int skillID, bool tgtPosSelected) => SetMoveTo(position, Facing(target - position));
    public void SetCastSpell(Vector3 position, Vector3 target, int skillID, bool tgtPosSelected) => SetMoveTo(position, Facing(target - position));

    public void SetInvokeSkill(Vector3 position, Vector3 target, int skillID, bool tgtPosSelected, Vector3 direction) =>
        SetMoveTo(position, Facing(direction != Vector3.Zero ? direction : target - position));

    public void SetJumpFrom(Vector3 position, float directionX, float directionZ) => SetMoveTo(position, Facing(new(directionX, 0, directionZ)));
    public void SetRollingFrom(Vector3 position, Vector3 rotation) => SetMoveTo(position, rotation);

    public void SetLogTimeSkill(LongTimeSkillInfoPacket packet) => usingLongTimeSkillS = packet.dataS!;

    /// <summary>Ends the skill that runs.</summary>
    public virtual void StopSkill(bool deleteCollision)
    {
    }

    public virtual bool IsAppersSkill() => skillContoroler.CheckSkillState(SkillControler.SkillState.Appears);
    public virtual SkillElement? UsingSkillElement() => skillContoroler.UsingSkillElement;
    public virtual bool HasSkillCost(SkillElement skill) => true;
    public virtual bool ConsumeSkillCost(SkillElement skill) => true;
    public bool IsCondtion() => m_condition_manager.IsAnyCondition();
    public bool IsRestrictActionCondition(ConditionRestrictType type) => m_condition_manager.IsRestrictAction(type);
    public bool IsRestrictSkill(int skillItemNo) => m_condition_manager.IsRestrictSkill(skillItemNo);

    /// <summary>Begins what another character does with an emotion; its number, and what picks the effect.</summary>
    public virtual void SetEmotionStartFrom(int emotionNo, int effectRandomValue) => StartEmotion(GlobalResources.instance.emotionData.Find(emotionNo));
    public virtual void SetEmotionEndFrom() => EndEmotion();

    Vector3 Facing(Vector3 way) => way is { X: 0, Z: 0 } ? Transform.WorldAngles : new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0);
}
