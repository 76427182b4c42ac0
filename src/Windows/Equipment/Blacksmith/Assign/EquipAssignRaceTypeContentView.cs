namespace GELM;

/// <summary>Page on which equipment is made strong against a race of monsters, with the materials for it.</summary>
public sealed class EquipAssignRaceTypeContentView : AssignContentView
{
    public const string Path = "GELM/EquipAssignRaceType/EquipAssignRaceTypeContentView";

    [Bound] ScrollView _raceTypeScroll = null!;
    [Bound] RecipeLine _materialLine = null!;
    [Bound] Text _resultText = null!;
    [Bound] Color _usualColor, _lackingColor;

    readonly PartPool<RecipeLine> materialList;

    public EquipAssignRaceTypeContentView() => materialList = new(() => _materialLine.AddCopy());

    public Text resultText => _resultText;

    public TextToggleBar AddRace(string name, Action choose)
    {
        var row = UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, _raceTypeScroll.Content!.Object);
        row.text.Value = name;
        row.toggle.MakeChoice(_raceTypeScroll, choose, decideButton);
        return row;
    }

    public void ClearMaterialCells() => materialList.Clear();

    public void AddMaterialCell(ItemElement item, int need, int owned) =>
        materialList.Next().Set(item, $"{item.jpName} x{need}", $"{owned:#,0}", owned < need ? _lackingColor : _usualColor);

    /// <summary>Adds a line with a condition that must be met first.</summary>
    public void AddConditionInfo(string text) => materialList.Next().Set(null, text, "", _lackingColor);
}
