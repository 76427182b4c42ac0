/*
 * Builds the text for one status effect and places it at the top right of the icon it belongs to.
 * UpdateContent fills and shows the view, or hides it if there is no effect. When keys or pad are
 * in use it also remembers the selected object, which OnUpdate compares with the current selection
 * in every frame. A touch outside the text area closes the view too, and its time is left in
 * TouchScreen.
 */
using System.Globalization;
using static StringTable.TableData;

/// <summary>
/// Explanation of a status effect beside its icon. A tap elsewhere closes it. If keys or pad have opened it, it closes when they leave the icon.
/// </summary>
public sealed class StatusEffectDescView : Component
{
    const int SkillBoostId = 999;
    /// <summary>
    /// The sections are for positive, negative and zero values. The percent sign multiplies by 100,
    /// so 0.125 becomes 12.50% in the first form and 0.13 or 0.12 in the second, by rounding.
    /// </summary>
    const string ShareForm = "{0}:{1:#0.00%;-#0.00%;0.00%}", NumberForm = "{0}:{1:#0.00;-#0.00;0.00}";

    [field: Bound] public LayoutRect descriptionTextArea { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public Text closeLabel { get; } = null!;

    SceneObject? _selectedIcon;

    public void UpdateContent(IStatusEffectInfo? info, LayoutRect originRect)
    {
        Object.Active = info is not null;
        if (info is not null)
        {
            descriptionText.Value = Describe(info);
            closeLabel.Value = TutorialUtil.ForDevice(StringTable.GetStringTable(BuffIconUI3));
            // Null under touch control, which turns off the selection check in OnUpdate. It is set
            // anew each time, because an icon left from an earlier opening would close the view at
            // once.
            _selectedIcon = CanvasManager.instance.isButtonMode ? EventSystem.Current?.Selected : null;
        }
        UIUtil.PositionConvertToTarget(originRect, descriptionTextArea, UIUtil.DockType.TopRight);
    }

    protected override void OnCreate()
    {
        // Keeps the text at its normal size even if the row of icons is scaled down.
        if (Object.Parent is { } parent)
            Transform.LocalScale /= parent.Transform.LocalScale;
    }

    protected override void OnUpdate()
    {
        if (_selectedIcon is not null && EventSystem.Current?.Selected != _selectedIcon)
        {
            Object.Active = false;
            return;
        }
        if (!UIManager.GetTouchBegan(out var at) || ScreenSpace.IsOn(descriptionTextArea, at, CanvasManager.instance.uiCamera))
            return;
        Object.Active = false;
        TouchScreen.closingPressAt = Clock.Now;
    }

    static string Describe(IStatusEffectInfo info)
    {
        // These effects are explained by their ID alone, so this test must come before the one for
        // an empty description.
        if (info is RuntimeEffectInfo)
            return StringTable.GetStringTable(info.id == SkillBoostId ? SkillBoostBuffText : Common_Empty_Message);
        if (string.IsNullOrEmpty(info.descText))
            return StringTable.GetStringTable(Common_Empty_Message);
        var lines = new List<string> { info.descText };
        // Rounded up, so 0.2 seconds still show as 1. The text is built once, so the number
        // doesn't count down while the view is open.
        if (info.restTime > 0)
            lines.Add($"{StringTable.GetStringTable(BuffIconUI1)}:{Math.Ceiling(info.restTime)}{StringTable.GetStringTable(CommonLabel_Second)}");
        if (info.effectValue != 0)
            lines.Add(string.Format(CultureInfo.InvariantCulture, info.isShare ? ShareForm : NumberForm, StringTable.GetStringTable(BuffIconUI2), info.effectValue));
        return string.Join('\n', lines).TrimEnd();
    }
}
