using static FieldSpecialElement;

namespace LocalServer;

/// <summary>Halls in which players meet before dungeons, duels and sieges. Certain NPCs take players there.</summary>
static class Halls
{
    /// <summary>Halls to which the NPCs near a player can take that player.</summary>
    public static IEnumerable<Place> LedTo(Player player)
    {
        if (Keepers.Near(player, NPCType.QueDunTransporter).Any())
            yield return Find(player, nameof(SystemFieldQueDunReception));
        if (Keepers.Near(player, NPCType.PvTransporter).Any())
            yield return Find(player, nameof(SystemFieldPvpReception));
        if (Keepers.Near(player, NPCType.SiegeReception).Any())
            yield return Find(player, nameof(SystemFieldSiegeReception));
    }

    /// <summary>
    /// Position beside the NPC who took a player into the hall for dungeons. Null if the request to leave the hall does not name such an
    /// NPC.
    /// </summary>
    public static Place? WayBack(Player player, FieldPortalElement portal, PortalTouchRequestPacket touch)
    {
        var server = player.Session.Server;
        return player.Field.No == Find(player, nameof(SystemFieldQueDunReception)).Field && portal.to_field_no == Places.Home(server).Field
            && Travel.IsOpen(player, touch.m_field_no) && server.Tables.fieldEntranceData.Find(touch.m_field_no, touch.m_entrance_no) is not null
            && server.Tables.npcData.FindAll(touch.m_field_no).Exists(guide => guide.npcType == NPCType.QueDunTransporter && guide.ContainShopNo(touch.m_entrance_no))
            ? Places.At(server, touch.m_field_no, touch.m_entrance_no)
            : null;
    }

    static Place Find(Player player, string name)
    {
        var server = player.Session.Server;
        return server.Tables.fieldSpecialData.values.Find(special => special.type_name == name) is { } hall
            ? Places.At(server, hall.fieldId, hall.entransId)
            : Places.Home(server);
    }
}
