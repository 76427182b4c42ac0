

/// <summary>Runs a room in which players fight each other. There is none yet.</summary>
public static class PvController
{
    /// <summary>Around here those arrive who leave a battle.</summary>
    public static readonly Vector3 PV_RETURN_CENTER_POS = new(-20, 0.2f, 0);

    /// <summary>Whether the room counts for a league.</summary>
    public static bool isLeagueMode => false;

    /// <summary>Whether the room's rules say how everybody looks, or what lies on the bar.</summary>
    public static bool isFixedAvatarRules => false;
    public static bool isFixedShortcutRules => false;

    /// <summary>Whether a player leads a team of the room.</summary>
    public static bool IsTeamLeader(int playerNo, GameConstants.TeamType teamType) => false;

    /// <summary>The state of the room's play; none outside a room.</summary>
    public static PvState? CurrentState => null;

    public enum PvState { Non, Create, Waiting, Stundby, Playing, End, ExitWait }
}
