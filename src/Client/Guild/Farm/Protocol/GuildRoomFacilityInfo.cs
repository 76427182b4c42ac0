using static GuildRoomFarmEffectData;

/// <summary>State of a plot on a guild's farm.</summary>
public struct GuildRoomFacilityInfo
{
    public int farm_kind;

    /// <summary>Index of the plot among those of its kind, from 0.</summary>
    public int farm_index;

    /// <summary>ID of the planted seed; below 1 for an empty plot.</summary>
    public int seed_item_id;

    /// <summary>Quality of the plot. Plots of good quality can give better harvests.</summary>
    public int bonus_value;

    /// <summary>Whether the server has already chosen the harvested items at random.</summary>
    public bool harvest_flg;

    /// <summary>Seconds until the plot can be harvested.</summary>
    public int time_left;

    public readonly State state
    {
        get
        {
            if (harvest_flg || seed_item_id > 0 && time_left < 1)
                return State.kHarvest;
            var growsByItself = (GuildRoomFarmKind)farm_kind is GuildRoomFarmKind.kTree or GuildRoomFarmKind.kMine;
            return seed_item_id > 0 || growsByItself ? State.kInSeed : State.kEmpty;
        }
    }

    public override readonly string ToString() =>
        $"farm_kind{farm_kind} farm_index:{farm_index} seed_item_id:{seed_item_id} bonus_value:{bonus_value} harvest_flg:{harvest_flg} time_left:{time_left}";

    internal static void Body(Codec c, ref GuildRoomFacilityInfo info)
    {
        c.I32(ref info.farm_kind);
        c.I32(ref info.farm_index);
        c.I32(ref info.seed_item_id);
        c.I32(ref info.bonus_value);
        c.Bool(ref info.harvest_flg);
        c.I32(ref info.time_left);
    }
}
