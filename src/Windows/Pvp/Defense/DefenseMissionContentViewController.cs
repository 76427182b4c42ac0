/*
 * Turns the missions of a dungeon into rows of a parameter list. Create puts the controller on a
 * new ParameterListContentView. UpdateContent then gets the missions from Find, keeps those that
 * are always shown and hands them in two groups to Show, which builds one block for each group
 * that has missions.
 */
using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>Lists the missions of a defence battle: first the ones that must succeed, then those that add to the score.</summary>
public sealed class DefenseMissionContentViewController : FrameContentViewControllerAbstract
{
    public ParameterListContentView contentView => field ??= Get<ParameterListContentView>()!;

    public static DefenseMissionContentViewController Create() => ParameterListContentView.Create().GetOrAddComponent<DefenseMissionContentViewController>();

    /// <summary>
    /// A dungeon that is not a defence gives an empty list, so UpdateContent then adds no block.
    /// </summary>
    public static List<DefenseMissionElement> Find(DungeonElement dungeonElement) =>
        dungeonElement is DefenseElement ? GlobalResources.instance.defenseMissionData.FindAllByDefenseID(dungeonElement.id) : [];

    public void UpdateContent(DungeonElement dungeonElement)
    {
        var missions = Find(dungeonElement).FindAll(mission => mission.showType == DefenseMissionElement.ShowType.Always);
        Show(IntegrateDefenseMissionLabel1, missions.FindAll(mission => mission.missionType == DefenseMissionElement.MissionType.MustMission));
        // Takes every type except MustMission, so no visible mission is lost between the two
        // groups.
        Show(IntegrateDefenseMissionLabel2, missions.FindAll(mission => mission.missionType != DefenseMissionElement.MissionType.MustMission));
    }

    protected override void OnCreate() => contentView.attentionText.Value = StringTable.GetStringTable(IntegrateDefenseMissionAttention);

    void Show(StringTable.TableData heading, List<DefenseMissionElement> missions)
    {
        if (missions.Count == 0)
            return;
        var block = contentView.parameterListView.GetGroup().GetBlock();
        // The pages act as two columns, labels and values. AddRow takes one cell from each, which
        // keeps a label level with its value.
        ParameterListCellPage[] pages = [block.GetPage(), block.GetPage()];
        AddRow(StringTable.GetStringTable(heading), StringTable.GetStringTable(IntegrateDefenseMissionLabel3)).labelText.IsBold = true;
        foreach (var mission in missions)
            AddRow(mission.name, mission.score.DigitText());

        ParameterListCell AddRow(string label, string value)
        {
            var cell = pages[0].GetCell();
            cell.SetLabelText(label, null);
            pages[1].GetCell().SetValueText(value);
            return cell;
        }
    }
}
