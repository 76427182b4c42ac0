/// <summary>Plays the skill that a character uses, step by step. No skill can be used yet.</summary>
public sealed partial class SkillControler(FieldPlayerController owner)
{
    public enum SkillState { SkillForbid, SkillReady, Targetting, AutoApproach, Casting, Appears, DelayAfterCast }

    public enum ChainType { None, Chain, ComboOrContinuous }

    readonly FieldPlayerController playerController = owner;

    public SkillState skillState { get; private set; } = SkillState.SkillReady;

    /// <summary>The running skill; none when idle.</summary>
    public SkillElement? UsingSkillElement { get; private set; }

    public bool CheckSkillState(SkillState state) => skillState == state;
    public bool isAttacking() => skillState != SkillState.SkillReady;
    public bool isInvoking() => skillState is >= SkillState.Targetting and <= SkillState.Appears;

    public bool StartSkill(SkillElement skill, ChainType chainType, Vector3 direction)
    {
        Log.Info("combat", $"{playerController.playerName} cannot use skills yet, not {skill.skill_no} either.");
        return false;
    }

    /// <summary>Plays one step that the server has told of, and only that.</summary>
    public bool StartSkillState(SkillElement? skill, SkillState state, Vector3 target, bool tgtPosSelected, Vector3 direction) => false;

    public void StopSkill(bool deleteEffect)
    {
        UsingSkillElement = null;
        skillState = SkillState.SkillReady;
    }

    /// <summary>Removes the effects of the running skill; also when the owner goes.</summary>
    public void DestroyEffect()
    {
    }

    /// <summary>Runs once a frame.</summary>
    public void Update()
    {
    }
}
