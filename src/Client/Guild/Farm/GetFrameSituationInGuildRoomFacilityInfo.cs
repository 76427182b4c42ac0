using GuildRoomField;
using static GuildRoomFarmKind;

/// <summary>Converts the server's data about farm plots into the client's form.</summary>
public static class GetFrameSituationInGuildRoomFacilityInfo
{
    /// <summary>Returns the state of all plots of one kind.</summary>
    /// <param name="infos">All plots of the farm.</param>
    /// <param name="section_count">Number of plots of this kind.</param>
    /// <param name="kind">Kind of plots to return.</param>
    /// <param name="info_get_time">Time when the data were received, by the device's clock.</param>
    public static List<FrameSituation> GetSituations(GuildRoomFacilityInfo[] infos, int section_count, int kind, DateTime info_get_time)
    {
        var situations = new List<FrameSituation>();
        for (var i = 0; i < section_count; i++)
        {
            var situation = new FrameSituation { id = i };
            var at = Array.FindIndex(infos, info => info.farm_kind == kind && info.farm_index == i);
            if (at >= 0)
                Take(situation, infos[at], info_get_time);
            situations.Add(situation);
        }
        return situations;
    }

    /// <summary>
    /// Updates a plot with the server's data. The harvested items are not part of these data and are requested separately.
    /// </summary>
    public static void Take(FrameSituation situation, GuildRoomFacilityInfo info, DateTime info_get_time)
    {
        var seeds = GlobalResources.instance.guildRoomSeedItemData;
        situation.seed_id = (GuildRoomFarmKind)info.farm_kind switch
        {
            kTree => seeds.GetTreeSeedID(),
            kMine => seeds.GetMineSeedID(),
            _ => info.seed_item_id,
        };
        situation.finish_time = info_get_time.AddSeconds(info.time_left);
        situation.is_determine_item = info.harvest_flg;
        situation.bonus_value = info.bonus_value;
    }
}
