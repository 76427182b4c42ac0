using static Morvik.AutoGuide.AutoGuidePlayerController;
using static SkillItemElement;

// Auto-play presses the same buttons as the player, as long as the player allows it.
public partial class PlayerController
{
    public static bool isAutoPlaying => inst.Exists() && inst.autoGuideController.IsRunning;
    public static bool isAutoGuideing => inst.Exists() && inst.autoGuideController.CheckIsRunning(AutoType.GuideAndQuest);

    /// <summary>
    /// Whether auto-play is moving the character or fighting. If it only waits for the player, the player's own attacks work as without it.
    /// </summary>
    public static bool isAutoPlayActing => isAutoPlaying && inst.autoGuideController.HasSimulateInput;

    // While auto-play is acting, only its own attacks are aimed at a monster. A held attack button must not replace them.
    bool isAutoPlayAiming => isAutoPlayActing && GetInputDirection() == Vector3.Zero;

    /// <summary>Buttons of the player's shortcut bar.</summary>
    public SkillTouchButtonController[] shortcutButtonS => ShortCutManager.m_inst?.shortcutControllers ?? [];

    /// <summary>Buttons that are always available, whatever is on the shortcut bar.</summary>
    public SkillTouchButtonController[] hiddenShortcutButtonS => ShortCutManager.m_inst?.hiddenShortcutControllers ?? [];

    public SkillTouchButtonController? hidenAttackSkillButton => FindHidden(ShortcutKind.Attack);
    public SkillTouchButtonController? hidenStepSkillButton => FindHidden(ShortcutKind.Step);
    public SkillTouchButtonController? hidenJumpSkillButton => FindHidden(ShortcutKind.Jump);

    public SkillInstance? DefaultStepSkill => field ??= FindDefault(SkillTrigger.STEP);
    public SkillInstance? DefaultJumpSkill => field ??= FindDefault(SkillTrigger.JUMP);

    // The player's own actions have priority, then queued skills, and auto-play comes last.
    void TakeSimulatedSkill(ref BarWishes wishes)
    {
        if (!isAutoPlaying || wishes.skill is not null || reservedChain is not null || autoGuideController.SimulateInputSkill is not { } skill)
            return;
        var trigger = skill.skillitem?.trigger;
        wishes.step |= trigger == SkillTrigger.STEP;
        wishes.jump |= trigger == SkillTrigger.JUMP;
        if (trigger is SkillTrigger.STEP or SkillTrigger.JUMP)
            return;
        wishes.skill = skill;
        var target = autoGuideController.SimulateInputSkillTarget;
        if (target is { IsMob: true })
            TargetCameraWork.SetTarget(target);
        else
            TargetCameraWork.TargetInit();
        if (!skill.IsReadyInput || skillContoroler.isAttacking())
            return;
        var way = autoGuideController.SimulateInputDirection;
        Face(way == Vector3.Zero && target.Exists() ? target.Transform.Position - Transform.Position : way);
    }

    /// <summary>Turns the character towards a position.</summary>
    public void FaceTo(Vector3 place) => Face(place - Transform.Position);

    /// <summary>Whether auto-play ignores a portal that is on its route by chance.</summary>
    bool PassesPortal()
    {
        if (!isAutoPlaying)
            return false;
        if (!autoGuideController.HasSimulateInput)
            autoGuideController.StopNodeOnError(StringTable.GetStringTable(StringTable.TableData.AutoGuideUI1));
        else if (!autoGuideController.usePortal)
            return true;
        autoGuideController.ForceUpdate();
        return false;
    }

    SkillTouchButtonController? FindHidden(ShortcutKind kind) => Array.Find(hiddenShortcutButtonS, button => button.kind == kind);

    static SkillInstance? FindDefault(SkillTrigger trigger) =>
        GlobalResources.instance.skillItemData.FindByTriggerType(trigger) is { } skill ? new(skill) : null;
}
