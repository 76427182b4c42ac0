using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>Loads the rankings of all dungeons that an NPC offers, and opens the chosen one.</summary>
public sealed class RankingListContentViewController : FrameContentViewControllerAbstract
{
    DungeonData dungeonData = null!;
    bool isLastWeek;
    TaskHandle? filling;

    public RankingListContentView contentView => field ??= Get<RankingListContentView>()!;

    [ModuleInitializer]
    internal static void Register()
    {
        AddToSlate(RankingController.Category.Technical, PvRunkingUI23, "menu-skills", constants => constants.rankingTechnicalNpcNo);
        AddToSlate(RankingController.Category.Defense, PvRunkingUI24, "act-shield", constants => constants.rankingDefenseNpcNo);
    }

    // Adds these rankings to the window of all rankings, under the NPC who offers the battles.
    static void AddToSlate(RankingController.Category category, StringTable.TableData title, string icon, Func<ConstData, int> keeperNo)
    {
        RankingController.AddPage(category, title, icon, Create, (page, window) => page.UpdateContent(DungeonData.Create(Keeper()!, window.Object)), () => Keeper() is not null);

        NPCElement? Keeper() => GlobalResources.instance.npcData.Find(keeperNo(GlobalResources.instance.constData));
    }

    public static RankingListContentViewController Create() => RankingListContentView.Create().GetOrAddComponent<RankingListContentViewController>();

    public TaskHandle UpdateContent(DungeonData dungeonData)
    {
        this.dungeonData = dungeonData;
        return RestartTask(ref filling, UpdateContentInternal());
    }

    protected override void OnCreate()
    {
        contentView.weekDropdown.AddOptions(RankingListContentView.weekDropdownItemList);
        contentView.weekDropdown.OnValueChanged.Add(OnChangeWeekDropDown);
        contentView.descText.Value = StringTable.GetStringTable(IntegrateRankingDesc);
        contentView.noContentText.Value = StringTable.GetStringTable(Common_Empty_Message);
    }

    IEnumerator UpdateContentInternal()
    {
        contentView.Clear();
        var groups = META.Convert(dungeonData.RankingDungeonElements(isLastWeek, isForce: false));
        contentView.noContentText.Object.Active = groups.Count == 0;
        contentView.rankingArea.Object.Active = false;
        if (groups.Count == 0)
            yield break;
        yield return CommonUtilBase.WhileConnecting(Fill(groups));
        contentView.rankingArea.Object.Active = true;
    }

    IEnumerator Fill(List<KeyValuePair<string, List<DungeonElement>>> groups)
    {
        foreach (var (category, dungeons) in groups)
        {
            if (groups.Count > 1)
                contentView.AddHeader(category);
            foreach (var dungeon in dungeons)
            {
                DungeonRankingInfo ranking = default;
                yield return dungeonData.DungeonRanking(found => ranking = found, dungeon.id, isLastWeek, isForce: false);
                var cell = contentView.AddCell();
                cell.UpdateContent(dungeon, ranking);
                cell.button.OnClick.Add(() => OnSelectRoom(dungeon, ranking));
            }
        }
    }

    void OnChangeWeekDropDown(int value)
    {
        isLastWeek = value > 0;
        UpdateContent(dungeonData);
    }

    void OnSelectRoom(DungeonElement dungeon, DungeonRankingInfo ranking)
    {
        var window = RankingDetailWindow.Create();
        frameWindowController.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
        window.UpdateContent(dungeonData, dungeon, ranking, isLastWeek);
    }
}
