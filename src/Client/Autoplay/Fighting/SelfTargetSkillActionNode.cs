/*
 * Offers one randomly chosen usable support skill through simulateInputSkill. The update that
 * picks a skill leaves it readable until the next update, which clears it and finishes the node.
 * If the shortcut bar holds no suitable skill at all, the node finishes even when it is set to
 * wait.
 */
using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Uses a skill from the shortcut bar that supports the character or its allies.</summary>
public sealed class SelfTargetSkillActionNode : IActionNode, ISkillUsableAction
{
    /// <summary>Whether the node waits for skills that are on cooldown, instead of continuing without them.</summary>
    public bool isWaiting = true;

    /// <summary>
    /// Not reset in OnStart, so the interval also holds when the graph loops back here. Negative
    /// infinity lets the first attempt through.
    /// </summary>
    double lastConsumeSkillTime = double.NegativeInfinity;

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }
    public SkillInstance? simulateInputSkill { get; private set; }
    public FieldPlayerController? simulateInputSkillTarget => null;

    public void OnStart()
    {
        isFinish = false;
        simulateInputSkill = null;
    }

    public void OnUpdate()
    {
        var owner = AutoGuideStatus.Current!.Owner;
        if (simulateInputSkill is not null)
        {
            simulateInputSkill = null;
            isFinish = true;
            return;
        }
        isFinish = !isWaiting;
        if (owner.isAnyAction || Clock.Now - lastConsumeSkillTime <= GlobalResources.instance.constData.autoGuideConsumeSkillInterval)
            return;
        lastConsumeSkillTime = Clock.Now;
        SkillInstance[] own = [.. owner.shortcutButtonS.Where(button => button is { kind: ShortcutKind.Skill or ShortcutKind.SkillBoost, notUseButton: false })
            .Select(button => button.skillInstance).OfType<SkillInstance>().Where(skill => skill.normalSkill is { isAutoSkillAllyTarget: true })];
        simulateInputSkill = own.Where(skill => AutoGuideUtils.CheckCanUseSkillInstance(owner, skill)).OrderBy(_ => GameRandom.Value).FirstOrDefault();
        // With two suitable skills of which neither is usable now, a waiting node stays and a
        // non-waiting one finishes. A picked skill keeps either unfinished until the next update.
        isFinish = own.Length == 0 || !isWaiting && simulateInputSkill is null;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("SelfTargetSkill", () => new SelfTargetSkillActionNode());
}
