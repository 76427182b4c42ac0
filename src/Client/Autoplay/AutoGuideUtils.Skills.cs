using static SkillItemElement;

namespace Morvik.AutoGuide;

// Whether a skill may be used by itself now.
public static partial class AutoGuideUtils
{
    /// <summary>The skills that everybody has: to strike, to jump, to step aside.</summary>
    public static bool CheckCanUseSpecialSkill(SkillTouchButtonController? button, SkillInstance? skill) =>
        button is { kind: ShortcutKind.Attack or ShortcutKind.Jump or ShortcutKind.Step, notUseButton: false } && skill is { IsReadyInput: true };
}
