namespace GuildRoom;

/// <summary>A place in which a guild's hall makes furniture.</summary>
public sealed class ProductionSituation
{
    public int frame_index, recipe_id;

    /// <summary>By the device's clock.</summary>
    public DateTime finish_time;
    public bool is_open;
}
