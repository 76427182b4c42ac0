using Condition;

// Methods by which other parts of the game get information about a character's skills, or stop them.
public partial class FieldPlayerController
{
    /// <summary>Stops the current skill or dodge. If requested, also removes the areas in which the skill can still hit somebody.</summary>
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

    /// <summary>Cost of a skill in skill points (SP, the game's mana), after this character's bonuses.</summary>
    public int CalcSkillCost(int sp) => SkillElement.Cost(sp, finalStatus.sp_costAdd, finalStatus.sp_costAdd_rate);

    public virtual bool IsAppersSkill() => skillContoroler.CheckSkillState(SkillControler.SkillState.Appears);
    public virtual SkillElement? UsingSkillElement() => skillContoroler.UsingSkillElement;
    public bool IsCondtion() => m_condition_manager.IsAnyCondition();
    public bool IsRestrictActionCondition(ConditionRestrictType type) => m_condition_manager.IsRestrictAction(type);
    public bool IsRestrictSkill(int skillItemNo) => m_condition_manager.IsRestrictSkill(skillItemNo);
}
