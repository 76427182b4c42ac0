using static StringTable.TableData;

namespace GELM;

/// <summary>Page on which the player picks the materials for awakening an item, which raises its basic attributes.</summary>
public abstract class ArousalContentView : FrameContentViewAbstract
{
    [field: Bound] public CostView costView { get; } = null!;
    [field: Bound] public Button arousalButton { get; } = null!;
    [field: Bound] public Text arousalButtonText { get; } = null!;

    /// <summary>Button for picking a material that is still missing and that the player owns; null if there is none.</summary>
    public abstract Button? pickButton { get; }

    // Previews have no window.
    public override Selectable? firstControl => !window.Exists() ? null : arousalButton.Interactable ? arousalButton : pickButton;

    protected EquipArousalDetailController window { get; private set; } = null!;

    protected EquipArousalDetailData data => window.data;

    /// <summary>Connects the page with its window.</summary>
    public virtual void Begin(EquipArousalDetailController window) => this.window = window;

    /// <summary>Shows the materials that are picked now.</summary>
    public abstract void ShowPicked();

    /// <summary>Explains the purpose of a kind of material, and names the items that can be used as this material.</summary>
    protected static OkDialog Explain(StringTable.TableData title, StringTable.TableData use, string need) =>
        OkDialog.Create(null, Text(title), $"{Text(use)}\n\n{Text(EquipArousalUI61)}\n{need}", DialogBase.BackgroundType.TintButton);

    protected static string Text(StringTable.TableData key, params object?[] values) => StringTable.GetStringTable(key, values);
}
