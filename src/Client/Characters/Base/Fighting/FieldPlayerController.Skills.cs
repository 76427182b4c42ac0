using Condition;

// Questions that other parts of the game ask about a character's skills.
public partial class FieldPlayerController
{
    /// <summary>Stops the current skill or dodge; with the flag also the hit volumes that it has created.</summary>
    public virtual void StopSkill(bool deleteCollision)
    {
        if (skillContoroler.isAttacking())
            skillContoroler.StopSkill(deleteCollision);
        if (isStepping)
            EndStep();
        jumpCount = 0;
        moveDirection = Vector3.Zero;
        if (deleteCollision)
            attackCollisionManager.Dispose();
    }

    public virtual bool HasSkillCost(SkillElement skill) => true;
    public virtual bool ConsumeSkillCost(SkillElement skill) => true;

    /// <summary>Skill points that a skill costs this character.</summary>
    public int CalcSkillCost(int sp) => SkillElement.Cost(sp, finalStatus.sp_costAdd, finalStatus.sp_costAdd_rate);

    public virtual bool IsAppersSkill() => skillContoroler.CheckSkillState(SkillControler.SkillState.Appears);
    public virtual SkillElement? UsingSkillElement() => skillContoroler.UsingSkillElement;
    public bool IsCondtion() => m_condition_manager.IsAnyCondition();
    public bool IsRestrictActionCondition(ConditionRestrictType type) => m_condition_manager.IsRestrictAction(type);
    public bool IsRestrictSkill(int skillItemNo) => m_condition_manager.IsRestrictSkill(skillItemNo);
}
