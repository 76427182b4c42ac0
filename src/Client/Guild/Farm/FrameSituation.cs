using static GuildRoomFarmEffectData;

namespace GuildRoomField;

/// <summary>State of a plot on a guild's farm. The farm and its windows share one instance for each plot.</summary>
public sealed class FrameSituation
{
    /// <summary>Index of the plot among those of its kind, from 0.</summary>
    public int id;

    /// <summary>ID of the planted seed; below 1 for an empty plot.</summary>
    public int seed_id;

    /// <summary>Time at which the plot can be harvested, by the device's clock.</summary>
    public DateTime finish_time;

    /// <summary>Harvested items; empty until the server has chosen them at random.</summary>
    public List<HarvestInfo> harvest_items = [];

    /// <summary>Whether the server has already chosen the harvested items at random.</summary>
    public bool is_determine_item;

    /// <summary>Quality of the plot. Plots of good quality can give better harvests.</summary>
    public int bonus_value;

    public State state => is_determine_item ? State.kHarvest
        : seed_id < 1 ? State.kEmpty
        : rest_time > TimeSpan.Zero ? State.kInSeed
        : State.kHarvest;

    public bool is_empty => state == State.kEmpty;

    /// <summary>Time until the plot can be harvested; negative after that.</summary>
    public TimeSpan rest_time => finish_time - Clock.LocalTime.UtcDateTime;

    /// <summary>Copies the state of another plot. Afterwards both plots share one list of harvested items.</summary>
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

/// <summary>A harvested item and its quantity.</summary>
public struct HarvestInfo
{
    public int item_id, amount, harvest_index;
}
