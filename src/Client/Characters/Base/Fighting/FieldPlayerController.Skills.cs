using Condition;

// What the rest of the game asks about the skills of a character.
public partial class FieldPlayerController
{
    /// <summary>Ends the skill or step that runs; with the flag, what it has set off, too.</summary>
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

    /// <summary>What a skill costs this character.</summary>
    public int CalcSkillCost(int sp) => SkillElement.Cost(sp, finalStatus.sp_costAdd, finalStatus.sp_costAdd_rate);

    public virtual bool IsAppersSkill() => skillContoroler.CheckSkillState(SkillControler.SkillState.Appears);
    public virtual SkillElement? UsingSkillElement() => skillContoroler.UsingSkillElement;
    public bool IsCondtion() => m_condition_manager.IsAnyCondition();
    public bool IsRestrictActionCondition(ConditionRestrictType type) => m_condition_manager.IsRestrictAction(type);
    public bool IsRestrictSkill(int skillItemNo) => m_condition_manager.IsRestrictSkill(skillItemNo);
}
