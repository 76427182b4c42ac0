using static SkillItemElement;

/// <summary>An action that every character can do, such as jumping, with the skill behind it.</summary>
public sealed class SpecialShortcutData(SkillItemElement ele, ShortcutKind kind) : ShortcutData
{
    static readonly (ShortcutKind kind, SkillTrigger trigger)[] convertMap =
    [
        (ShortcutKind.Attack, SkillTrigger.ATTACK),
        (ShortcutKind.Jump, SkillTrigger.JUMP),
        (ShortcutKind.Step, SkillTrigger.STEP),
        (ShortcutKind.SkillBoost, SkillTrigger.SKILL_BOOST),
        (ShortcutKind.Mount, SkillTrigger.MOUNT),
    ];

    public SkillItemElement ele { get; } = ele;

    public override ShortcutKind kind { get; } = kind;
    public override ShortCutDataType shortCutClassType => ShortCutDataType.SPECIAL;
    public override long uniqueId => ele.skill_item_no;

    public static SkillTrigger GetSkillTrigger(ShortcutKind kind) => Array.Find(convertMap, pair => pair.kind == kind).trigger;
    public static ShortcutKind GetShortcutKind(SkillTrigger trigger) => Array.Find(convertMap, pair => pair.trigger == trigger).kind;

    /// <summary>
    /// Creates the contents of a slot for an action; null if the game has no such action or does not allow it on the bar.
    /// </summary>
    public static SpecialShortcutData? Create(ShortcutKind kind) => GetSkillTrigger(kind) is not SkillTrigger.NONE and var trigger
        && GlobalResources.instance.skillItemData.FindByTriggerType(trigger) is { isShortcut: true } skill ? new(skill, kind) : null;
}
