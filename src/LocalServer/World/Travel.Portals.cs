namespace LocalServer;

// Destinations of the portals that players touch.
public partial class Travel
{
    /// <summary>
    /// Distance in metres from a portal within which touching it still counts, because client and server slightly disagree about positions.
    /// </summary>
    const float Reach = 15;

    void Touch(Player player, PortalTouchRequestPacket touch)
    {
        if (player.Field.Room?.Behind(player.Field, touch.pos) is { } pass && IsNear(player, touch.pos, 0))
        {
            player.Session.Send(new PortalTouchResposePacket { inResult = Success });
            pass(player);
            return;
        }
        var portal = At(player, touch.pos);
        // Requests for portals to private map copies are handled by the feature that owns the copy.
        if (portal is not null && Server.World.Copies.IsCopy(player, [$"{portal.to_field_no}"], out var copy))
        {
            var isOpen = copy?.Admits(player.Character) == true;
            player.Session.Send(new PortalTouchResposePacket { inResult = (byte)(isOpen ? Success : 0) });
            if (isOpen)
                Send(player, copy!, portal.to_spwan_no);
            return;
        }
        var destination = portal is null ? null : Halls.WayBack(player, portal, touch) ?? Behind(player, portal);
        player.Session.Send(new PortalTouchResposePacket { inResult = (byte)(destination is not null ? Success : 0) });
        if (destination is { } place)
            Bring(player, place);
    }

    /// <summary>The open portal that a player has touched; null if there is none.</summary>
    FieldPortalElement? At(Player player, Vector3 touched) => Server.Tables.fieldPortalData.FindFieldIDList(player.Field.No)
        .Where(portal => portal.IsTime(Server.EventTime.Now)
            && Vector3.Distance(portal.position, touched) < 1 && IsNear(player, portal.position, portal.collided_dist))
        .FirstOrDefault(portal => IsUnlocked(player, portal.unlock_quest_id1) && IsUnlocked(player, portal.unlock_quest_id2));

    Place? Behind(Player player, FieldPortalElement portal)
    {
        if (portal.to_field_no == 0)
            return new(portal.field_no, 0, portal.to_position, portal.to_angle);
        return IsOpen(player, portal.to_field_no) ? Places.At(Server, portal.to_field_no, portal.to_spwan_no) : null;
    }

    static bool IsUnlocked(Player player, int quest) => quest <= 0 || QuestRules.IsDone(player, quest);

    // Ignores the height, because the heights of maps differ from those in the tables.
    static bool IsNear(Player player, Vector3 place, float distance) =>
        Vector2.Distance(new(player.Position.X, player.Position.Z), new(place.X, place.Z)) <= distance + Reach;
}
