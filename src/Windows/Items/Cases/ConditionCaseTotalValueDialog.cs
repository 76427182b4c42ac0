/*
 * Lists status ailments line by line: each AddStatus call copies the bound template into
 * StatusArea and fills the copy with an icon and a text. The base class supplies the title and the
 * button that closes the dialog.
 */
using static StringTable.TableData;

/// <summary>Dialog with the total protection from each status ailment, with its icon.</summary>
public sealed class ConditionCaseTotalValueDialog : TotalValueDialog
{
    [Bound] ConditionAddStatusBar _statusTemplate = null!;

    [field: Bound] public Text HeaderText { get; } = null!;
    [field: Bound] public Text FooterText { get; } = null!;
    [field: Bound] public SceneObject StatusArea { get; } = null!;

    /// <summary>
    /// Hides the base class's Create, which would build the plain text dialog from a different
    /// panel path.
    /// </summary>
    public static new ConditionCaseTotalValueDialog Create() =>
        UIUtil.CreatePanelUI<ConditionCaseTotalValueDialog>("GELM/ItemList/ConditionCaseTotalValueDialog", CanvasManager.Layer.Dialog);

    public void AddStatus(string iconPath, string text) => _statusTemplate.AddCopy(StatusArea).Show(iconPath, text);

    protected override void OnCreate()
    {
        base.OnCreate();
        HeaderText.Value = StringTable.GetStringTable(ConditionCaseUI10);
        // Appends instead of replacing, so text that the footer already has stays in front.
        FooterText.Value += StringTable.GetStringTable(ConditionCaseUI28);
    }
}

/// <summary>Line with a status ailment and the protection from it.</summary>
public sealed class ConditionAddStatusBar : Component
{
    [Bound] Image image = null!;
    [Bound] Text text = null!;

    public void Show(string iconPath, string words)
    {
        image.Sprite = Sprites.Get("Icon", iconPath);
        text.Value = words;
    }
}
