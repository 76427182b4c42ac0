using static GuildRoomFarmEffectData;

namespace GuildRoomField;

/// <summary>How a plot of the farm is. Windows and the farm share one object for each.</summary>
public sealed class FrameSituation
{
    /// <summary>Among the plots of its kind, from 0.</summary>
    public int id;

    /// <summary>What grows there; below 1 for nothing.</summary>
    public int seed_id;

    /// <summary>When it is ripe, by the device's clock.</summary>
    public DateTime finish_time;

    /// <summary>What the harvest brings, as far as that is settled.</summary>
    public List<HarvestInfo> harvest_items = [];

    /// <summary>Whether it is.</summary>
    public bool is_determine_item;

    /// <summary>How well the plot does.</summary>
    public int bonus_value;

    public State state => is_determine_item ? State.kHarvest
        : seed_id < 1 ? State.kEmpty
        : rest_time > TimeSpan.Zero ? State.kInSeed
        : State.kHarvest;

    public bool is_empty => state == State.kEmpty;

    /// <summary>Below zero once the time is up.</summary>
    public TimeSpan rest_time => finish_time - Clock.LocalTime.UtcDateTime;

    /// <summary>Becomes like another one. They share the list of what it brings.</summary>
    public void Copy(FrameSituation other)
    {
        id = other.id;
        seed_id = other.seed_id;
        finish_time = other.finish_time;
        is_determine_item = other.is_determine_item;
        bonus_value = other.bonus_value;
        harvest_items = other.harvest_items;
    }
}

/// <summary>A part of a harvest.</summary>
public struct HarvestInfo
{
    public int item_id, amount, harvest_index;
}
