using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Base class of the windows of current rankings, either of characters or of guilds. Each category has a tab with its rankings and the
/// player's place in each.
/// </summary>
public abstract class TotalRankingCategoryController : FrameWindowController
{
    List<string> categoryList = [];

    protected abstract TotalRankingData data { get; }

    public override string frameTitle => GetStringTable(SoloRankingUI1);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        categoryList = data.GetRankingCategoryList();
        if (categoryList.Count == 0)
        {
            // Closes the window at once, because it would stand empty behind the message.
            OkDialog.Create(null, GetStringTable(Common_Error_Title), GetStringTable(CommonRunkingUI1));
            Close();
            yield break;
        }
        foreach (var (at, category) in categoryList.Index())
            AddCategory(at, category.Length > 0 ? category : GetStringTable(SoloRankingUI2), SoloRankingCategoryContentView.Path, UiWindowNameEnum.RankingMenuWindow)
                .categoryView.SetIcon("menu-ranking");
        SelectCategoryByIndex(0);
    }

    public override void OnStartContent(CategoryInfo info) =>
        info.contentView!.Object.GetOrAdd<SoloRankingCategoryContentViewController>().SetData(this, data, categoryList[info.id]);
}

public sealed class SoloRankingCategoryController : TotalRankingCategoryController
{
    protected override TotalRankingData data { get; } = new SoloRankingData();

    public static SoloRankingCategoryController Create(FrameWindowNavigation? navi = null) => Create<SoloRankingCategoryController>(navi);

    [ModuleInitializer]
    internal static void Register()
    {
        RankingController.AddWindow(RankingController.Category.TotalRanking, SoloRankingUI15, "medal-1", navi => Create(navi),
            () => GlobalResources.instance.constData.enableSoloRanking);
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.RANKING2, () => Create().Object, RankingController.SlateFromLevel);
    }
}

public sealed class GuildRankingCategoryController : TotalRankingCategoryController
{
    protected override TotalRankingData data { get; } = new GuildRankingData();

    public static GuildRankingCategoryController Create(FrameWindowNavigation? navi = null) => Create<GuildRankingCategoryController>(navi);

    [ModuleInitializer]
    internal static void Register() => RankingController.AddWindow(RankingController.Category.TotalRanking_Guild, SoloRankingUI17, "medal-2", navi => Create(navi),
        () => GlobalResources.instance.constData.enableGuildRanking);
}
