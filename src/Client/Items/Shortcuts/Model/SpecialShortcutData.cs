using static SkillItemElement;

/// <summary>An action that every character can perform, such as jumping. It is carried out by a skill.</summary>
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
    /// Creates the contents of a slot for an action. Returns null if there is no such action or it is not allowed on the shortcut bar.
    /// </summary>
    public static SpecialShortcutData? Create(ShortcutKind kind) => GetSkillTrigger(kind) is not SkillTrigger.NONE and var trigger
        && GlobalResources.instance.skillItemData.FindByTriggerType(trigger) is { isShortcut: true } skill ? new(skill, kind) : null;
}
