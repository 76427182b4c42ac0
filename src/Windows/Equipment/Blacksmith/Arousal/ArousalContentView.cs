using static StringTable.TableData;

namespace GELM;

/// <summary>A page with what an awakening takes, on which the player picks it.</summary>
public abstract class ArousalContentView : FrameContentViewAbstract
{
    [field: Bound] public CostView costView { get; } = null!;
    [field: Bound] public Button arousalButton { get; } = null!;
    [field: Bound] public Text arousalButtonText { get; } = null!;

    /// <summary>Leads to what is missing and could be picked; none where there is nothing of it.</summary>
    public abstract Button? pickButton { get; }

    protected EquipArousalDetailController window { get; private set; } = null!;

    protected EquipArousalDetailData data => window.data;

    /// <summary>Makes the page work for a window.</summary>
    public virtual void Begin(EquipArousalDetailController window) => this.window = window;

    /// <summary>Shows what is picked now.</summary>
    public abstract void ShowPicked();

    /// <summary>Says what a kind of material is for, and which will do.</summary>
    protected static OkDialog Explain(StringTable.TableData title, StringTable.TableData use, string need) =>
        OkDialog.Create(null, Text(title), $"{Text(use)}\n\n{Text(EquipArousalUI61)}\n{need}", DialogBase.BackgroundType.TintButton);

    protected static string Text(StringTable.TableData key, params object?[] values) => StringTable.GetStringTable(key, values);
}
