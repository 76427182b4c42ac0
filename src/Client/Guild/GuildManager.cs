using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

/// <summary>Stores the player's rights in the guild, and whether the player's application to a guild is waiting for an answer.</summary>
public sealed class GuildManager : Component
{
    public const string GUILD_APPLY_FLAG_KEY = "guild_apply_flag";

    public static GuildManager? m_inst { get; private set; }

    /// <summary>Highest number of members of a guild that has not learned the guild skill that raises it.</summary>
    public static int DefaultMemberMax => GlobalResources.instance.constData.guildDefaultMaxMember;

    /// <summary>Whether the player may accept new guild members.</summary>
    public static bool permmisionFlag { get; set; }

    /// <summary>Raised when a guild has answered the player's application.</summary>
    public static GameEvent onApplicationAnswered { get; } = new();

    static string ApplyFlagKey => GUILD_APPLY_FLAG_KEY + CharacterKey.Own;

    protected override void OnCreate() => m_inst = this;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => permmisionFlag = false);

    /// <summary>Stores whether the player has applied to a guild: 1 for yes, 0 for no.</summary>
    public static void SaveGuildApplyFlag(int value) => Preferences.Set(ApplyFlagKey, value);

    public static int LoadGuildApplyFlag() => Preferences.GetInt(ApplyFlagKey);

    /// <summary>
    /// Tells the player the result of an application to a guild. During the game it is shown as a line of text, because a dialog would
    /// interrupt the player.
    /// </summary>
    public void GuildApplyCheck(bool isPlaying = false) => StartTask(CheckApplication(isPlaying));

    /// <summary>Requests the player's guild and the player's rights in it.</summary>
    public void GetGuildPermmision() => StartTask(AskPermission());

    /// <summary>Updates the guild name above another player's head.</summary>
    public static void JoinMemberGuildNameUpdate(string join_player_name) =>
        SceneManager.opcManager.opcList.Find(other => other.playerName == join_player_name)?.GuildInfoUpdate();

    /// <summary>Called when the player has been accepted into a guild.</summary>
    public static void GuildApplyOkTask(string guildName)
    {
        SaveGuildApplyFlag(0);
        PlayerController.inst.guildName = guildName;
        PlayerController.inst.LifeBarUpdate(nameUpdate: true, iconUpdate: true);
    }

    static IEnumerator CheckApplication(bool isPlaying)
    {
        if (LoadGuildApplyFlag() < 1)
            yield break;
        var guild = 0;
        var isAdmitted = (bool?)null;
        var name = "";
        yield return CommonApi.GetGuildApplicationStart((isOpen, guild_no, answer) => (guild, isAdmitted) = (guild_no, isOpen ? null : answer));
        if (isAdmitted is null)
            yield break;
        CommonApi.CancelGuildApplicationStart(_ => { });
        yield return CommonApi.GetGuildInfoStartWithTrap((info, _) => name = info.name ?? "", guild, false, false, false);
        if (isAdmitted.Value)
            PlayerController.inst.GuildInfoUpdate();
        SaveGuildApplyFlag(0);
        onApplicationAnswered.Raise();
        var outcome = GetStringTable(isAdmitted.Value ? GuildManagerUI2 : name.Length > 0 ? GuildManagerUI4 : GuildManagerUI5, Markup.Escape(name));
        if (isPlaying)
        {
            TweenMessageManager.Instance.AddMessageQueue(new(outcome, ApplyMessage.TYPE.NONE));
            NetManager.ShowChatLine(outcome);
        }
        else
            yield return OkDialog.Create(null, GetStringTable(isAdmitted.Value ? GuildManagerUI1 : GuildManagerUI3), outcome);
    }

    static IEnumerator AskPermission()
    {
        var player = PlayerController.inst;
        var guildNo = -1;
        var own = default(GuildInfo?);
        yield return CommonApi.GetGuildPermmisionStart((no, isScout, _) => (guildNo, permmisionFlag) = (no, isScout), player.playerNo);
        if (guildNo == 0)
            own = new GuildInfo();
        else if (guildNo > 0)
            yield return CommonApi.GetGuildInfoStart((info, _) => own = info, guildNo, false);
        if (own is not { } guild)
            yield break;
        var isNews = player.guildNo != guild.guild_no || player.guildName != (guild.name ?? "");
        player.guildNo = guild.guild_no;
        player.guildName = guild.name ?? "";
        if (guild.guild_no > 0)
            FriendManager.m_inst?.ApplyListRemoveInvitations();
        if (isNews)
            player.LifeBarUpdate(nameUpdate: true, iconUpdate: true);
    }
}
