using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>The page with the guilds of an alliance, and the buttons for its leaders.</summary>
public sealed class AllianceContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/Siege/AllianceContentView";

    [field: Bound] public Text leaderGuildNameText { get; } = null!;
    [field: Bound] public Text recruitButtonLabel { get; } = null!;
    [field: Bound] public Button recruitButton { get; } = null!;
    [field: Bound] public Button leaveButton { get; } = null!;
    [field: Bound] public Button searchButton { get; } = null!;
    [field: Bound] public Button joinRequestButton { get; } = null!;

    /// <summary>Badge shown while guilds wait for an answer to their request.</summary>
    [field: Bound] public SceneObject joinRequestBadge { get; } = null!;
    [field: Bound] public ScrollView memberList { get; } = null!;

    /// <summary>Enables the buttons that the player may use. During a siege no guild can join or leave.</summary>
    public void UpdateButton(SiegeGetAllianceInfoResponse? alliance, SiegeData.Licence licence, bool isInSession, bool hasRequests)
    {
        recruitButton.Interactable = !isInSession && licence.speaksForAlliance && SiegeData.GetAllianceCapacity(alliance) > 0;
        recruitButtonLabel.Value = GetStringTable(alliance?.info.recruting_flg == 1 ? GuildAsyncRecruitUI11 : GuildAsyncRecruitUI9);
        leaveButton.Interactable = !isInSession && alliance is { info.alli_no: > 0 } && licence is { speaksForGuild: true, isLeaderGuild: false };
        joinRequestBadge.Active = hasRequests;
    }
}
