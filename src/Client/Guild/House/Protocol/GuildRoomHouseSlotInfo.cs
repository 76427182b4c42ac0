/// <summary>A workbench in a guild's workshop, with the piece of furniture that is being made there.</summary>
public struct GuildRoomHouseSlotInfo
{
    public GuildRoomHouseSloteState state;
    public int slot_index;

    /// <summary>ID of the recipe; 0 for a free workbench.</summary>
    public int recipe_no;

    /// <summary>Seconds until the piece of furniture is finished.</summary>
    public int left_time;

    public override readonly string ToString() => $"state:{state} slot_index{slot_index} recipe_no:{recipe_no} left_time:{left_time}";
}

public enum GuildRoomHouseSloteState
{
    HOUSNG_SLOT_STATE_INVALID,
    HOUSNG_SLOT_STATE_EMPTY,
    HOUSNG_SLOT_STATE_USE,
    HOUSNG_SLOT_STATE_LOCK_ENABLE_OPEN,
    HOUSNG_SLOT_STATE_LOCK_DISABLE_OPEN,
}
