using System.Runtime.CompilerServices;

namespace GELM.Dungeon;

/// <summary>Sample data for the window preview: rankings with several entries.</summary>
static class RankingSample
{
    static readonly string[] names = ["Mirel", "Oddny of the Ember Steps", "Rowan", "Suli", "Torvan the Patient", "Wick"];

    static List<TechnicalBattleElement> Battles => GlobalResources.instance.technicalBattleData.FindAll(battle => battle.isShowRanking);

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<RankingListContentView>(page =>
        {
            foreach (var battle in Battles)
            {
                page.AddHeader(battle.category);
                page.AddCell().UpdateContent(battle, new() { myRank = 4, topScore = 51234 });
            }
        });
        WindowPreview.AddSample<RankingDetailContentView>(page =>
        {
            for (var i = 0; i < names.Length; i++)
            {
                var cell = page.AddCell();
                cell.UpdateContent(Battles[0], new(new(i, 1, 24 - i, names[i]), null, 72 - 7 * i), i + 1);
                cell.toggle.IsOn = i == 0;
                var member = PlayerListCellViewController.Create();
                member.Object.SetParent(page.memberScrollRect.Content!.Object, keepWorld: false);
                member.contentView.nameText.Value = names[i];
                member.contentView.commentAreaObj.Active = false;
            }
        });
        WindowPreview.AddSample<RewardContentView>(page => page.GetOrAddComponent<ClearRewardContentViewController>().UpdateContent(Battles[0]));
    }
}
