using static PvpCountPanel;
using static StringTable.TableData;

/// <summary>Row with the position, name and score of one team in a battle.</summary>
public sealed class PvpCountBar : Component
{
    [Bound] Text _placeText = null!, _nameText = null!, _scoreText = null!;
    [Bound] Image _flagImage = null!;
    [Bound] ProfileIcon _symbolIcon = null!;

    // Takes the place of the picture, for guilds that have none.
    [Bound] Image _guildSign = null!;

    /// <summary>ID of the player or guild whose picture is shown.</summary>
    int iconId;

    TaskHandle? iconTask;

    public void Show(PvpRoomDetailInfo info, PvController.TeamRank rank, Mode mode, SubMode subMode)
    {
        var team = rank.teamInfo;
        var isOfPlayers = mode is Mode.Player or Mode.League or Mode.TechnicalBattleWay;
        var isOfGuilds = mode is Mode.Guild or Mode.OfficialGv;
        var player = isOfPlayers ? Array.Find(info.playerInfoS ?? [], player => player.team_type == team.team_type) : default;
        _placeText.Value = $"{rank.rank}";
        _nameText.Value = Markup.Escape((isOfPlayers ? player.name : isOfGuilds ? team.teamName : null) ?? "");
        _scoreText.Value = Score(info, team, mode);
        SetFlag(_flagImage, info, team.team_type, mode);
        ShowIcon(isOfPlayers ? player.character_no : isOfGuilds ? team.guild_no : 0, isOfGuilds);
        SelectBar.Select(this, team.team_type == PlayerController.inst.teamType);
    }

    /// <summary>Shows a row that does not belong to a coloured team.</summary>
    /// <param name="place">Position in the ranking; empty for none.</param>
    /// <param name="name">Name of the player, guild or value.</param>
    /// <param name="score">Score or other number.</param>
    /// <param name="iconNo">ID of the player or guild whose picture is shown; 0 for none.</param>
    /// <param name="isGuild">Whether the ID is that of a guild.</param>
    public void Show(string place, string? name, string score, int iconNo, bool isGuild)
    {
        _flagImage.Object.Active = false;
        _placeText.Value = place;
        _nameText.Value = Markup.Escape(name ?? "");
        _scoreText.Value = score;
        ShowIcon(iconNo, isGuild);
    }

    /// <summary>Shows a team's colour, in battles where teams have colours.</summary>
    internal static void SetFlag(Image image, PvpRoomDetailInfo info, GameConstants.TeamType team, Mode mode)
    {
        var colour = Array.FindIndex(info.teamInfoS ?? [], side => side.team_type == team) switch { 0 => "red", 1 => "blue", 2 => "green", _ => "" };
        image.Object.Active = (mode is Mode.Team or Mode.OfficialPv) && colour.Length > 0;
        if (image.Object.Active)
            SpritePackManager.instance.GetSprite(image, SpritePackManager.AtlasType.Icon, $"wvw_flag_{colour}");
    }

    static string Score(PvpRoomDetailInfo info, PvpRoomTeamInfo team, Mode mode) => mode switch
    {
        Mode.OfficialPv or Mode.OfficialGv when GlobalResources.instance.constData.enableOfficalPvSubScore =>
            $"{team.score} BP\n{team.milionSubScoreText}",
        Mode.OfficialPv or Mode.OfficialGv or Mode.League => $"{team.score}",
        _ when info.rule.IsKillCountMatch() => StringTable.GetStringTable(KillLogUI3, team.all_kill_count, team.all_dead_count),
        Mode.TechnicalBattleWay => $"{team.subScore / 100f:#0.00}m",
        _ => $"{team.score}",
    };

    void ShowIcon(int no, bool isGuild)
    {
        _symbolIcon.Object.Active = no > 0;
        _guildSign.Object.Active = isGuild;
        if (no == iconId)
            return;
        iconId = no;
        // Stop loading the previous picture. Otherwise it could replace the new one when two rows swap positions.
        iconTask?.Stop();
        if (no > 0)
            iconTask = CommonUtilBase.StartCoroutine(isGuild ? _symbolIcon.LoadGuildIconImage(no) : _symbolIcon.LoadPlayerIconImage(no, isForce: false));
    }
}
