using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page with the titles that the player has earned in rankings.</summary>
public sealed class SoloRankingTrophyContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/SoloRankingTrophy/SoloRankingTrophyContentView";

    [field: Bound] public SmartScrollController scrollController { get; } = null!;
    [field: Bound] public Text noneText { get; } = null!;
}

public sealed class SoloRankingTrophyCell : Component
{
    [field: Bound] public Image checkmarkImage { get; } = null!;
    [field: Bound] public Text mainText { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public Button button { get; } = null!;
}

/// <summary>Lets the player choose the title that their character shows, or none.</summary>
public sealed class SoloRankingTrophyContentViewController : FrameContentViewControllerAbstract
{
    const int MostCells = 10;

    SoloRankingTrophyData data = null!;

    SoloRankingTrophyContentView view => Object.Get<SoloRankingTrophyContentView>()!;

    List<SoloRankingTrophyData.Elements> Trophies => data.selectableTrophyElementsList ?? [];

    public static SoloRankingTrophyContentViewController Create() =>
        UIUtil.CreateUI<SoloRankingTrophyContentView>(SoloRankingTrophyContentView.Path).Object.GetOrAdd<SoloRankingTrophyContentViewController>();

    // Registers this page in the profile, in place of the page of records.
    [ModuleInitializer]
    internal static void Register() => ProfileWindowController.AddPage(ProfileWindowController.CategoryType.SoloRankingTrophy, SoloRankingUI5, "medal-1", Create,
        (page, window) => page.SetData(new(window.playerNo)),
        window => window.isMyProfile && GlobalResources.instance.constData.enableSoloRankingTrophy, UiWindowNameEnum.RankingMenuWindow);

    protected override void OnCreate()
    {
        view.noneText.Value = GetStringTable(Common_Empty_Message);
        view.noneText.Object.Active = false;
        view.scrollController.onLoadCellEvent.Add((row, index) =>
        {
            if (index < Trophies.Count)
                Show(row.Get<SoloRankingTrophyCell>()!, Trophies[index]);
        });
    }

    public void SetData(SoloRankingTrophyData trophies)
    {
        data = trophies;
        StartTask(CommonUtilBase.WhileConnecting(Load()));
    }

    IEnumerator Load()
    {
        yield return data.Load();
        view.noneText.Object.Active = Trophies.Count == 0;
        view.scrollController.Show(Trophies.Count, MostCells);
    }

    void Show(SoloRankingTrophyCell row, SoloRankingTrophyData.Elements title)
    {
        row.mainText.Value = title.trophyElement.name;
        row.descriptionText.Value = $"{title.rankingName} {Morvik.DataUtil.RankText(title.trophyElement.rank)}";
        row.checkmarkImage.Object.Active = title.trophyElement.id == data.selectTrophyId;
        row.button.OnClick.Clear();
        row.button.OnClick.Add(() => StartTask(CommonUtilBase.WhileConnecting(ChangeTrophy(title.trophyElement))));
    }

    IEnumerator ChangeTrophy(SoloRankingTrophyElement trophy)
    {
        var isWorn = trophy.id == data.selectTrophyId;
        yield return data.SetTrophy(result => InformTextWindow.ShowText((isWorn, result == ServerApiResult.GAMEAPIRESULT_OK) switch
        {
            (true, true) => GetStringTable(SoloRankingUI8),
            (true, false) => GetStringTable(SoloRankingUI9),
            (false, true) => GetStringTable(SoloRankingUI6, trophy.name),
            (false, false) => GetStringTable(SoloRankingUI7),
        }), isWorn ? 0 : trophy.id);
        view.scrollController.Reload();
    }
}
