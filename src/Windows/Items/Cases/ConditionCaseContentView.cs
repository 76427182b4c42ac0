using static StringTable.TableData;

/// <summary>Page of the case that protects from status ailments. The total protection from each ailment stands below the case.</summary>
public sealed class ConditionCaseContentView : ItemTradeListContentView
{
    public const string path = "GELM/ItemList/ConditionCaseContentView";

    [Bound] ConditionAddStatusBar _statusTemplate = null!;

    [field: Bound] public SceneObject Condition { get; } = null!;
    [field: Bound] public Text HeaderText { get; } = null!;
    [field: Bound] public Text FooterText { get; } = null!;
    [field: Bound] public SceneObject StatusArea { get; } = null!;

    public void AddStatus(string iconPath, string text) => _statusTemplate.AddCopy(StatusArea).Show(iconPath, text);

    public void ResetStatusList() => StatusArea.ClearCopies();

    protected override void OnCreate()
    {
        base.OnCreate();
        HeaderText.Value = StringTable.GetStringTable(ConditionCaseUI10);
    }
}
