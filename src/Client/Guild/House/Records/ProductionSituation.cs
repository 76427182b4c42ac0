namespace GuildRoom;

/// <summary>State of a workbench in a guild's workshop.</summary>
public sealed class ProductionSituation
{
    public int frame_index, recipe_id;

    /// <summary>Time at which the piece of furniture is finished, by the device's clock.</summary>
    public DateTime finish_time;
    public bool is_open;
}
