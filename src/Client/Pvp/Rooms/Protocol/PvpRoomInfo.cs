/// <summary>One row in the list of rooms.</summary>
public struct PvpRoomInfo
{
    public long room_uid;
    public FieldVsRule rule;
    public int rule_option;
    public int duration_sec, display_no, waitTime_sec, maximum_join, map_no;
    public string? comment;
    public bool has_password;
    public int current_join;
    public int mission_no;
    public int rest_time_sec;
    public int team_amount, team_capacity;
    public bool inspection_ok;
    public PvRuleElement.TeamType teamType;
    public bool find_ally;
    public string? roomName;
    public int campaign_id;

    /// <summary>Time at which the list arrived, on the engine's clock.</summary>
    public double initTime;
}
