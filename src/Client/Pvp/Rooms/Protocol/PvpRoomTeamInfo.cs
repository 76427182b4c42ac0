using System.Globalization;

/// <summary>A team in a room.</summary>
public struct PvpRoomTeamInfo()
{
    public GameConstants.TeamType team_type;
    public int all_kill_count, all_dead_count;
    public int score, rankingScore = -1, subScore;
    public int leader_character_no;
    public int guild_no;
    public string? teamName = "";

    /// <summary>Damage that the team has dealt in a tournament battle. <see cref="subScore"/> contains it multiplied by 10,000.</summary>
    public readonly int shortSubScore => subScore / 10000;
    public readonly string milionSubScoreText => string.Create(CultureInfo.InvariantCulture, $"{subScore * 10L / 1000 / 10f:0.0}M");
}
