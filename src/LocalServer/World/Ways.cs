using static SystemMenusElement;

namespace LocalServer;

/// <summary>
/// Destinations that players can reach without a portal: their home point, the way back out of a room, and quick travel destinations from
/// the tables.
/// </summary>
static class Ways
{
    /// <summary>Distance in metres by which a requested position may differ from the destination.</summary>
    const float Tolerance = 1.5f;

    /// <summary>Distance in metres at which players arrive in front of an NPC, face to face.</summary>
    const float TalkDistance = 2;

    /// <summary>
    /// Destination that a player has requested, by map ID and optionally a position in the map; null if it is not allowed. Map ID 0 means
    /// the current map.
    /// </summary>
    public static Place? Find(Player player, string[] args)
    {
        var field = args.Int(0) is > 0 and var other ? other : player.Field.No;
        var places = All(player).Where(place => place.Field == field);
        if (args.Length >= 4)
        {
            // Destinations may be close together, such as an NPC beside an entrance. Players arrive at the one that they have chosen.
            var goal = args.Vector(1);
            places = places.Where(place => Distance(goal, place.Position) <= Tolerance).OrderBy(place => Distance(goal, place.Position));
        }
        return places.Select(place => (Place?)place).FirstOrDefault();
    }

    static IEnumerable<Place> All(Player player)
    {
        var server = player.Session.Server;
        var character = player.Character;
        yield return Places.HomeOf(character, server);
        if (character.Copy is not null)
        {
            var before = Places.Before(character, server);
            foreach (var entrance in server.Tables.fieldEntranceData.FindMapNoList(before.Field))
                yield return Places.At(server, before.Field, entrance.field_entrance_no);
            yield return before;
            // The doors of guild halls and houses are in the first town, wherever the player came from.
            var town = Places.Home(server).Field;
            foreach (var entrance in server.Tables.fieldEntranceData.FindMapNoList(town))
                yield return Places.At(server, town, entrance.field_entrance_no);
            if (server.Tables.fieldData.Find(player.Field.No) is not { isPeaceful: true })
                yield break;
        }
        foreach (var hall in Halls.LedTo(player))
            yield return hall;
        foreach (var way in server.Tables.systemMenusData.values)
        {
            var isOpen = IsOpen(player, way);
            var person = way.transportNPCNo;
            if (isOpen)
                person = way.functionType == FunctionType.NPCTransfer ? way.number : 0;
            if (person == 0 && isOpen && way.functionType == FunctionType.Field && Leads(way.number))
                yield return Places.At(server, way.number, 0);
            else if (Before(person) is { } place)
                yield return place;
        }
        // News, events and rankings may offer to take players to the NPCs that they mention.
        foreach (var person in server.Tables.popupMessageData.values.Select(news => news.npcNo)
            .Concat(server.Tables.pickupEventData.elements.Select(row => row.npcNo))
            .Concat(server.Tables.soloRankingData.values.Select(ranking => ranking.transferNpcNo)).Distinct())
        {
            if (Before(person) is { } place)
                yield return place;
        }
        foreach (var guide in server.Get<ScoreHunts>().Guides)
        {
            if (Before(guide) is { } place)
                yield return place;
        }

        bool Leads(int field) => Places.IsShared(server, field) && Travel.IsOpen(player, field);

        Place? Before(int person) => person > 0 && server.Tables.npcData.Find(person) is { } npc && Leads(npc.fieldNo)
            ? new(npc.fieldNo, 0, npc.position + Vector3.Transform(Vector3.UnitZ * TalkDistance, Angles.Yaw(npc.directionY)), Angles.Turn(npc.directionY + 180))
            : null;
    }

    static bool IsOpen(Player player, SystemMenusElement way) => way.IsForLevel(player.Character.Level)
        && (way.dispQuestID <= 0 || QuestRules.IsDone(player, way.dispQuestID))
        && (way.dispAchieveID <= 0 || player.Character.Achievements.Contains(way.dispAchieveID));

    static float Distance(Vector3 from, Vector3 to) => Vector2.Distance(new(from.X, from.Z), new(to.X, to.Z));
}
