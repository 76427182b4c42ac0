/*
 * Keeps the running conditions of one character in a list and answers questions about them by
 * asking each in turn. Conditions enter through AddCondition once they have started, and
 * UpdateCondition, called each frame, counts them down and ends those that have run out. Single
 * conditions leave through End, so that their effects and icons go with them; StartNormal clears
 * the whole list. The Create methods decide which class stands for a kind, and subclasses override
 * them.
 */
using static ConditionIconElement;

namespace Condition;

/// <summary>The status conditions of a character, such as poison, and the actions that they prevent.</summary>
public partial class FieldPlayerConditionManager(FieldPlayerController owner)
{
    protected readonly List<ICondition> conditions = [];
    protected readonly FieldPlayerController owner = owner;

    public void AddCondition(ICondition condition) => conditions.Add(condition);
    public ICondition? FindCondition(Target type) => conditions.Find(condition => condition.conditionType == type);

    /// <summary>Updates all status conditions and removes those that are over; called once per frame.</summary>
    public virtual void UpdateCondition(float deltaTime)
    {
        // Runs backwards because End removes the entry from the list. If entry 1 of 3 goes, only
        // entry 2 moves down, and that one has already been updated.
        for (var i = conditions.Count - 1; i >= 0; i--)
        {
            conditions[i].UpdateCondition(deltaTime);
            if (!conditions[i].IsAnyCondition())
                End(conditions[i]);
        }
    }

    /// <summary>
    /// Counts the list entries, so a condition whose time was set to 0 still counts until it is
    /// removed.
    /// </summary>
    public bool IsAnyCondition() => conditions.Count > 0;

    /// <summary>
    /// One condition that forbids the action is enough, whatever the others allow.
    /// </summary>
    public bool IsRestrictAction(ConditionRestrictType type)
    {
        foreach (var condition in conditions)
        {
            if (condition.IsRestrictAction(type))
                return true;
        }
        return false;
    }

    public bool IsRestrictSkill(int skillItemNo)
    {
        foreach (var condition in conditions)
        {
            if (condition.IsRestrictSkill(skillItemNo))
                return true;
        }
        return false;
    }

    public bool IsAnimationEnable()
    {
        foreach (var condition in conditions)
        {
            if (!condition.IsAnimationEnable())
                return false;
        }
        return true;
    }

    /// <summary>
    /// Returns the direction of the movement stick after the status conditions have changed it. Confusion, for example, reverses it.
    /// </summary>
    public Vector2 AdjustInput(float x, float y)
    {
        var input = new Vector2(x, y);
        // Each condition receives the result of the one before, in list order. Input (0, 1)
        // becomes (0, -1) under the player's confusion, and zero if another condition forbids
        // moving.
        foreach (var condition in conditions)
            input = condition.AdjustInput(input);
        return input;
    }

    /// <summary>Ends all status conditions.</summary>
    public virtual void StartNormal()
    {
        // Calls EndCondition directly instead of End, because removing entries inside this loop
        // would make the enumeration throw.
        foreach (var condition in conditions)
            condition.EndCondition();
        conditions.Clear();
    }

    protected virtual ICondition CreateEffectIconCondition() => new EffectIconCondition();
    protected virtual ICondition CreateSealedSkillCondition(FieldPlayerControllerInfo.ConditionInfo.RestrictSkillInfo[] sealedSkills) => new EffectIconCondition();
    protected virtual ICondition CreateConfuseCondition() => new EffectIconCondition();
    /// <summary>
    /// The path is ignored here: for other characters such a condition shows only its effect and
    /// icon and covers no screen.
    /// </summary>
    protected virtual ICondition CreateScreenEffectCondition(string screenEffectPath) => new EffectIconCondition();
    protected virtual ICondition CreatePetrifyCondition() => new PetrifyCondition();
    protected virtual ICondition CreateFearCondition(float time) => new EffectIconCondition();

    void End(ICondition condition)
    {
        condition.EndCondition();
        conditions.Remove(condition);
    }
}
