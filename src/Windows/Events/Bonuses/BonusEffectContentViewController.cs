using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists what helps the player, and above it all of that together.</summary>
public sealed partial class BonusEffectContentViewController : FrameContentViewControllerAbstract
{
    readonly List<BonusEffectBarController> barControllerList = [];
    BonusEffectContentView view = null!;

    /// <summary>A row. Times are seconds: of play, and of the clock on the wall.</summary>
    public sealed class BarData
    {
        public string name = "";
        public int timeEnd, timeAbsEnd;
        public double timeUse, timeAbsUse;
        public bool timeHide;
        public readonly BonusEffectData bonusEffectData = new();
        public List<SkillItemElement> partySkills = [];
    }

    public IEnumerator SetDataTask(BuffExListResponsePacket? buffExListPacket, PartyGetBonusInfoResponse? partyGetBonusInfoPacket)
    {
        foreach (var bar in barControllerList)
        {
            bar.IsOn(false);
            bar.Object.Active = false;
        }
        var rows = new List<BarData>();
        if (buffExListPacket is not null)
            yield return GetBuffExBarDataListTask(rows.AddRange, buffExListPacket);
        if (partyGetBonusInfoPacket is not null)
            rows.AddRange(GetPartyBarDataList(partyGetBonusInfoPacket));

        var total = new BarData { name = GetStringTable(PartyInfoUI17), timeHide = true };
        foreach (var row in rows)
            total.bonusEffectData.Add(row.bonusEffectData);
        total.partySkills = [.. rows.SelectMany(row => row.partySkills).DistinctBy(skill => skill.skill_item_no)];
        foreach (var row in rows.Prepend(total))
            GetBarController().SetData(SetDescription, row);
        barControllerList[0].IsOn(true);
        // The first row may have been on already, and says nothing then.
        SetDescription(BonusEffectBarController.GetDescription(total));
    }

    public void SetDescription(string text) => view.descriptionText.Value = text.Length > 0 ? text : GetStringTable(MypageUI39);

    public static IEnumerable<BarData> GetPartyBarDataList(PartyGetBonusInfoResponse packet)
    {
        if (Row(PartyInfoUI21, packet.fullPartyExpPercentage, packet.fullPartyJobExpPercentage, packet.fullPartyDropPercentage) is { } full)
            yield return full;
        if (Row(PartyInfoUI22, packet.linkBuffExpPercentage, packet.linkBuffJobExpPercentage, packet.linkBuffDropPercentage) is { } link)
            yield return link;
        if (packet.partyBuffSkillItemS is { Length: > 0 } skills)
            yield return new()
            {
                name = GetStringTable(PartyInfoUI23), timeHide = true,
                partySkills = [.. skills.Where(no => no > 0).Select(GlobalResources.instance.skillItemData.Find).OfType<SkillItemElement>()],
            };

        static BarData? Row(StringTable.TableData name, int exp, int jobExp, int drop)
        {
            if (exp <= 0 && jobExp <= 0 && drop <= 0)
                return null;
            var row = new BarData { name = GetStringTable(name), timeHide = true };
            (row.bonusEffectData.exp, row.bonusEffectData.jobexp, row.bonusEffectData.drop) = (exp, jobExp, drop);
            return row;
        }
    }

    protected override void OnCreate()
    {
        view = Get<BonusEffectContentView>()!;
        view.rightTitleText.Value = GetStringTable(MypageUI11);
    }

    BonusEffectBarController GetBarController()
    {
        if (barControllerList.Find(bar => !bar.Object.Active) is { } free)
        {
            free.Object.Active = true;
            return free;
        }
        var row = UIUtil.CreateUI<TextSubtitleToggleBar>(TextSubtitleToggleBar.templatePath, view.leftScrollView.Content!.Object);
        row.toggle.Group = view.toggleGroup;
        var bar = row.Object.GetOrAdd<BonusEffectBarController>();
        barControllerList.Add(bar);
        return bar;
    }
}
