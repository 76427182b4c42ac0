/*
 * Searches for recruiting parties and lists those the player may want to join. The wrapper sits on
 * the same object as PartySearchContentView and searches when it starts, when the password toggle
 * changes and when the update button is pressed. Each search filters and sorts the replies, hands
 * them to PartyManager and rebuilds the PartySearchBar rows. A click on a row passes its party to
 * onBarClickEvent.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Searches for parties that look for members, on all maps.</summary>
public sealed class PartySearchContentViewWrapper : Component
{
    PartySearchContentView view = null!;
    TaskHandle? search;

    /// <summary>
    /// Looked up at the time of the click, so it may be set after the rows were made.
    /// </summary>
    public Action<PartyAcceptInfo>? onBarClickEvent { get; set; }

    protected override void OnCreate()
    {
        view = Get<PartySearchContentView>()!;
        view.passwordViewToggle.OnValueChanged.Add(_ => Search());
        view.updateButton.OnClick.Add(Search);
    }

    protected override void OnStart() => Search();

    /// <summary>
    /// Restarting through the same handle ends a search still under way, so that its late reply
    /// cannot replace the newer list.
    /// </summary>
    void Search() => RestartTask(ref search, CommonUtilBase.WhileConnecting(RecruitingPartySearch()));

    IEnumerator RecruitingPartySearch()
    {
        PartyAcceptInfo[] found = [];
        yield return PartyManager.GetPartyAccepttAllChannel(infos => found = infos);
        var party = PartyManager.inst!;
        var channel = NetManager.inst.channelNo;
        var isLocked = view.passwordViewToggle.IsOn;
        // Drops the player's own party, unless leaderCharaNo is 0, and keeps only parties whose
        // lock matches the toggle; a null or empty password counts as unlocked. False sorts before
        // true, so the player's channel comes first: on channel 3, channels 1, 2, 3 become 3, 1,
        // 2.
        PartyAcceptInfo[] wanted =
        [
            .. found.Where(info => (party.leaderCharaNo == 0 || info.leader_no != party.leaderCharaNo) && info.password is { Length: > 0 } == isLocked)
                .OrderBy(info => info.channel_no != channel).ThenBy(info => info.channel_no),
        ];
        party.SetAcceptInfo(wanted);
        // The manager has received the whole filtered list, but rows are made only for parties
        // with at least one and fewer than partyMaxMember as their amount.
        UpdateBar(Array.FindAll(wanted, info => info.amount >= 1 && info.amount < GlobalResources.instance.constData.partyMaxMember));
    }

    void UpdateBar(PartyAcceptInfo[] infos)
    {
        var list = view.scrollRect.Content!.Object;
        foreach (var row in list.Children)
            row.Destroy();
        foreach (var info in infos)
            PartySearchBar.Create(list, info).button.OnClick.Add(() => onBarClickEvent?.Invoke(info));
        view.noRectuitText.Object.Active = infos.Length == 0;
    }
}

/// <summary>
/// Holds only the bound controls. The search comes with the wrapper, so the preview can fill this
/// page without starting one.
/// </summary>
public sealed class PartySearchContentView : FrameContentViewAbstract
{
    [Bound] public Toggle passwordViewToggle = null!;
    [Bound] public ScrollView scrollRect = null!;
    [Bound] public Text noRectuitText = null!;
    [Bound] public Button updateButton = null!;
}

/// <summary>A row with a party that looks for members.</summary>
public sealed class PartySearchBar : Component
{
    [Bound] Image keyImage = null!;
    [Bound] Text commentText = null!, amountText = null!, fightingPowerText = null!, nameText = null!;

    [field: Bound] public Button button { get; } = null!;

    public static PartySearchBar Create(SceneObject parent, PartyAcceptInfo info)
    {
        var bar = UIUtil.CreateUI<PartySearchBar>("GELM/Party/PartySearchBar", parent);
        bar.Show(info);
        return bar;
    }

    void Show(PartyAcceptInfo info)
    {
        // A channel of 0 or less is not marked. A party on channel 3 gets "(ch3)" after its
        // comment if the player is on another channel.
        var isElsewhere = info.channel_no > 0 && info.channel_no != NetManager.inst.channelNo;
        keyImage.Object.Active = info.password is { Length: > 0 };
        commentText.Value = Markup.Escape(info.comment ?? "") + (isElsewhere ? $" (ch{info.channel_no})" : "");
        amountText.Value = $"{GetStringTable(PartyCreateUI3)}: {info.amount}";
        // The format groups digits, so 999999 reads 999,999 where the culture uses commas.
        fightingPowerText.Value = $"{GetStringTable(PartyCreateUI15)}: {info.min_fighting_power:#,0}～{info.max_fighting_power:#,0}";
        nameText.Value = Markup.Escape(info.leader_name ?? "");
    }
}
