using static FieldSpecialElement;

/// <summary>Finds routes from map to map through portals.</summary>
public static class GuidelineUtils
{
    /// <summary>A waypoint on a route across maps: either a portal to enter, or the destination.</summary>
    /// <param name="TargetPortalId">ID of the portal; 0 for the destination.</param>
    /// <param name="TargetFieldNo">ID of the map that contains the waypoint.</param>
    /// <param name="TargetPosition">Position on that map; null if any position there will do.</param>
    /// <param name="Guide">NPC who takes the player to the next map, if there is no portal.</param>
    public sealed record TargetFieldPosition(int TargetPortalId, int TargetFieldNo, Vector3? TargetPosition, NPCElement? Guide = null);

    /// <summary>
    /// Length of the shortest route to a map that was found so far, and the last portal on it; null for the map where the route starts.
    /// </summary>
    public readonly record struct LinkedPortalCost(float TotalCost, FieldPortalElement? LinkedPortal);

    /// <summary>Entrance ID of portals that lead directly to a position instead of to an entrance.</summary>
    const int NoEntrance = -1;

    static GlobalResources Tables => GlobalResources.instance;

    public static float FindPath(int fromFieldNo, Vector3 fromPosition, int toFieldNo, Vector3? toPosition) =>
        FindPath(fromFieldNo, fromPosition, toFieldNo, toPosition, null);

    /// <summary>Finds the shortest route and returns its length, or -1 if there is none.</summary>
    /// <param name="fromFieldNo">ID of the map where the route starts.</param>
    /// <param name="fromPosition">Position where the route starts.</param>
    /// <param name="toFieldNo">ID of the map where the route ends.</param>
    /// <param name="toPosition">Position where the route ends; null for any position on that map.</param>
    /// <param name="pathStack">Receives the waypoints, with the first one on top.</param>
    public static float FindPath(int fromFieldNo, Vector3 fromPosition, int toFieldNo, Vector3? toPosition, Stack<TargetFieldPosition>? pathStack)
    {
        var target = new TargetFieldPosition(0, toFieldNo, toPosition);
        var costMap = new Dictionary<int, LinkedPortalCost> { [fromFieldNo] = new(0, null) };
        void Leave(FieldPortalElement portal)
        {
            costMap[portal.to_field_no] = new(Vector3.Distance(fromPosition, portal.position), portal);
            CalculateFieldPathCost(costMap, portal, target);
        }

        foreach (var portal in WaysOutOf(fromFieldNo, toFieldNo))
            Leave(portal);
        if (SceneManager.inst.currentField?.field_no == fromFieldNo)
        {
            foreach (var portal in SceneManager.portalManager.Portal)
            {
                if (portal.Exists() && portal.m_unlockPortal && !costMap.ContainsKey(portal.m_toFieldNo))
                    Leave(RecordOf(portal, fromFieldNo));
            }
        }
        if (!costMap.TryGetValue(toFieldNo, out var end))
            return -1;
        if (pathStack is null)
            return end.TotalCost;

        pathStack.Push(target);
        for (var field = end; field.LinkedPortal is { } portal;)
        {
            pathStack.Push(new(portal.portal_id, portal.field_no, portal.position, portal.portal_id == 0 ? FindGuide(portal.field_no, portal.to_field_no) : null));
            if (portal.field_no == fromFieldNo)
                break;
            if (!costMap.TryGetValue(portal.field_no, out field))
                return -1;
        }
        return end.TotalCost;
    }

    /// <summary>Continues the search on the map behind a portal. Replaces routes found earlier if the new one is shorter.</summary>
    public static void CalculateFieldPathCost(Dictionary<int, LinkedPortalCost> costMap, FieldPortalElement enteredPortal, TargetFieldPosition target)
    {
        if (enteredPortal.to_field_no == target.TargetFieldNo)
            return;
        var start = GetArrival(enteredPortal);
        var cost = costMap[enteredPortal.to_field_no].TotalCost;
        foreach (var portal in WaysOutOf(enteredPortal.to_field_no, target.TargetFieldNo))
        {
            var total = cost + Vector3.Distance(start, portal.position);
            if (portal.to_field_no == target.TargetFieldNo && target.TargetPosition is { } place)
                total += Vector3.Distance(GetArrival(portal), place);
            if (costMap.TryGetValue(portal.to_field_no, out var known) && total >= known.TotalCost)
                continue;
            costMap[portal.to_field_no] = new(total, portal);
            CalculateFieldPathCost(costMap, portal, target);
        }
    }

    /// <summary>Position at which players arrive when they use a portal.</summary>
    public static Vector3 GetArrival(FieldPortalElement portal) =>
        portal.to_spwan_no >= 0 && Tables.fieldEntranceData.Find(portal.to_field_no, portal.to_spwan_no) is { } entrance ? entrance.position : portal.to_position;

    /// <summary>Whether a map is the current one or is connected to it by a portal.</summary>
    public static bool isWalkableDistance(int fieldNo) =>
        SceneManager.inst.currentField?.field_no == fieldNo
        || SceneManager.portalManager.Portal.Exists(portal => portal.Exists() && portal.m_toFieldNo == fieldNo);

    /// <summary>Returns the nearest NPC of a given type who runs a shop. NPCs on the current map have priority.</summary>
    public static NPCElement? GetNearestNPCByShopNo(int shopNo, NPCType npcType, bool currentFieldOnly) =>
        GetNearestNPC(person => person.npcType == npcType && person.shopNos.Contains(shopNo), currentFieldOnly);

    /// <summary>Returns the nearest NPC who meets a condition. NPCs on the current map have priority.</summary>
    public static NPCElement? GetNearestNPC(Predicate<NPCElement> isMeant, bool currentFieldOnly)
    {
        var own = PlayerController.inst.Transform.Position;
        var here = SceneManager.npcManager.FindAll(npc => npc.Exists() && npc.NpcElement is { } element && isMeant(element))
            .MinBy(npc => Vector3.Distance(npc.Transform.Position, own));
        if (here is not null || currentFieldOnly)
            return here?.NpcElement;
        var fieldNo = SceneManager.inst.currentField?.field_no ?? 0;
        return Tables.npcData.FindAll(isMeant)
            .Select(npc => (Person: npc, Cost: FindPath(fieldNo, own, npc.fieldNo, npc.position)))
            .Where(found => found.Cost >= 0).DefaultIfEmpty().MinBy(found => found.Cost).Person;
    }

    /// <summary>Returns the NPC who takes players from a map to the dungeon hall or the PvP hall. No portal leads to these halls.</summary>
    public static NPCElement? FindGuide(int fieldNo, int hallNo)
    {
        var kind = hallNo == SystemFieldQueDunReception.fieldId ? NPCType.QueDunTransporter
            : hallNo == SystemFieldPvpReception.fieldId ? NPCType.PvTransporter : NPCType.None;
        return kind == NPCType.None ? null
            : Tables.npcData.FindAll(fieldNo).Find(person => person.npcType == kind && person.IsForLevel(PlayerController.inst.playerStatus.level));
    }

    // Leaves out portals that are locked by an unfinished quest or closed at the moment. The exit of a hall leads back to the NPC who
    // brought the player there, so no route passes through a hall.
    static IEnumerable<FieldPortalElement> WaysOutOf(int fieldNo, int toFieldNo)
    {
        foreach (var portal in Tables.fieldPortalData.FindFieldIDList(fieldNo))
        {
            if (PortalController.IsDone(portal.unlock_quest_id1) && PortalController.IsDone(portal.unlock_quest_id2)
                && portal.IsTime(SceneManager.serverTimeManager.EmulationTime))
                yield return portal;
        }
        if (FindGuide(fieldNo, toFieldNo) is { } guide)
            yield return new() { field_no = fieldNo, position = guide.position, to_field_no = toFieldNo };
    }

    static FieldPortalElement RecordOf(PortalController portal, int fieldNo) => new()
    {
        portal_id = portal.m_portal_id,
        field_no = fieldNo,
        position = portal.Transform.Position,
        to_field_no = portal.m_toFieldNo,
        to_position = portal.sendPosition ?? default,
        to_spwan_no = NoEntrance,
    };
}
