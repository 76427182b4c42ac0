// Finds what the player means with a click or a tap. Every character, object and portal that is visible at this point of the screen is a
// candidate. The first one in the order of Priority is taken; if several have the same priority, it is the one nearest to the camera. If
// there is none, the player means the ground.
public partial class PlayerController
{
    const float TapDistance = 30, adjustRadius = 0.3f;
    const float HalfBody = 0.4f, HalfPortal = 1.5f, PortalHeight = 5.5f;

    /// <summary>
    /// Metres within which friends in front of an NPC or an object are ignored, because the player means what is behind them.
    /// </summary>
    const float Crowd = 4;

    /// <summary>Metres behind a wall, a hill or a house from which on characters count as hidden.</summary>
    const float HiddenBehind = 3;

    /// <summary>Limits for thin obstacles such as posts, rails and tree trunks, which do not hide objects behind them.</summary>
    const float Thin = 1.2f, Upright = 0.3f, Skin = 0.05f;

    /// <summary>Layers that block the view. The border of a map is invisible, so it does not block clicks.</summary>
    static readonly int SolidMask = Layers.Mask("Ground", "MoveFloor");

    /// <summary>
    /// What players mean first if several objects are at the same point. Friends come late, because they crowd around all others.
    /// </summary>
    enum Priority { OpponentOrNpc, UsefulObject, Friend, SignpostOrPortal }

    sealed record Candidate(Component Target, Priority Priority, float Distance);

    /// <summary>
    /// Character or portal at a point of the screen. If it is null, the player has selected the ground at <paramref name="ground"/>.
    /// </summary>
    Component? FindMeant(Vector2 point, Camera camera, out Vector3? ground)
    {
        var (origin, direction) = camera.ScreenToRay(point);
        var sight = SightTo(origin, direction, camera.Far);
        ground = sight < camera.Far ? origin + direction * sight : null;
        var seen = FindSeen(origin, direction, sight + HiddenBehind);
        // Names of NPCs, portals and opponents can be clicked as well. One that floats in front of another character counts only if its owner
        // is nearer to the player, and never in front of an opponent.
        var names = UIManager.inst.overheadRoot;
        var named = names?.FindNamed(point) ?? names?.FindNamedPlayer(point, other => IsPrey(other) || EnableTouchOPCPredicate(other));
        if (seen is null)
            return named ?? (Input.Touches.Count > 0 ? FindTouched(point) : null);
        return named is null || seen is FieldPlayerController foe && IsPrey(foe) || DistanceTo(seen) < DistanceTo(named) ? seen : named;

        float DistanceTo(Component other) => Vector3.DistanceSquared(other.Transform.Position, Transform.Position);
    }

    Component? FindSeen(Vector3 origin, Vector3 direction, float sight)
    {
        var partner = FindTalkPartner();
        var candidates = ListCandidates(partner, origin, direction, sight);
        var first = candidates.MinBy(candidate => (candidate.Priority, candidate.Distance));
        // The only exception: a friend far in front of an NPC or an object covers it, unless the player has come to talk there.
        if (first?.Target is NPCController && first.Target != partner
            && candidates.Where(candidate => candidate.Priority == Priority.Friend).MinBy(friend => friend.Distance) is { } friend
            && friend.Distance < first.Distance - Crowd)
            return friend.Target;
        return first?.Target;
    }

    List<Candidate> ListCandidates(NPCController? partner, Vector3 origin, Vector3 direction, float sight)
    {
        var candidates = new List<Candidate>();
        foreach (var monster in SceneManager.mobManager.spownMonsterList)
        {
            if (!monster.Exists() || monster is not { isDead: false, isHiding: false } || monster.teamType == teamType || !IsNear(monster))
                continue;
            foreach (ref readonly var part in monster.damage_areaS.AsSpan())
                Add(monster, Priority.OpponentOrNpc, Vector3.Dot(part.Center - origin, direction), part.Center, part.Radius, part.Radius);
        }
        foreach (var other in SceneManager.opcManager.opcList)
        {
            if (other.Exists() && (other.isRendering || EnableTouchOPCPredicate(other)) && IsNear(other) && !IsLookedThrough(other))
                AddUpright(other, IsPrey(other) ? Priority.OpponentOrNpc : Priority.Friend, other.tall, HalfBody);
        }
        foreach (var npc in SceneManager.npcManager.FindAll(npc => npc.Exists() && EnableTouchNPCPredicate(npc) && IsNear(npc)))
            AddUpright(npc, PriorityOf(npc), npc.tall, HalfBody);
        foreach (var portal in SceneManager.portalManager.Portal)
        {
            if (portal.Exists() && portal.Object.ActiveInHierarchy && !IsLookedPast(portal))
                AddUpright(portal, Priority.SignpostOrPortal, PortalHeight, HalfPortal);
        }
        return candidates;

        bool IsNear(FieldPlayerController other) => Vector3.DistanceSquared(other.Transform.Position, Transform.Position) < TapDistance * TapDistance;

        // Friends between the camera and the player's own character are faded, so a click there means what is behind them.
        bool IsLookedThrough(FieldPlayerController other) => other.isTransparent && !IsPrey(other)
            && Vector3.DistanceSquared(other.Transform.Position, origin) < Vector3.DistanceSquared(Transform.Position, origin);

        // Objects without a use are signposts. The object that the player could use at once is as important as an NPC.
        Priority PriorityOf(NPCController npc) => !npc.isObjNPC ? Priority.OpponentOrNpc
            : npc.NpcElement.npcType == NPCType.None ? Priority.SignpostOrPortal
            : npc == partner ? Priority.OpponentOrNpc : Priority.UsefulObject;

        // When players have just left a portal, it is behind them and its light surrounds the camera, so it cannot be clicked. A click on
        // its foot counts as a click on the ground.
        bool IsLookedPast(Component portal) =>
            Vector3.Dot(portal.Transform.Position - Transform.Position, Vector3.Normalize(direction with { Y = 0 })) < -2 * HalfPortal;

        // Tests the point at which the line of sight passes nearest to the vertical axis of a standing character.
        void AddUpright(Component body, Priority priority, float height, float halfWidth)
        {
            var foot = body.Transform.Position;
            var level = direction with { Y = 0 };
            if (level.LengthSquared() > 0)
                Add(body, priority, Vector3.Dot(foot - origin, level) / level.LengthSquared(), foot + new Vector3(0, height / 2, 0), halfWidth, height / 2);
        }

        void Add(Component target, Priority priority, float distance, Vector3 middle, float halfWidth, float halfHeight)
        {
            var off = origin + direction * distance - middle;
            if (distance > 0 && distance < sight && MathF.Abs(off.Y) < halfHeight && off.X * off.X + off.Z * off.Z < halfWidth * halfWidth)
                candidates.Add(new(target, priority, distance));
        }
    }

    // Distance from the camera to the first wall or ground on the line of sight.
    static float SightTo(Vector3 origin, Vector3 direction, float farthest)
    {
        for (var sight = 0f; Physics.Ray(origin + direction * sight, direction, farthest - sight, SolidMask) is { } hit; sight += hit.Distance + Skin)
        {
            var isUpright = MathF.Abs(hit.Normal.Y) < Upright;
            if (!isUpright || Physics.Ray(hit.Point + direction * Thin, -direction, Thin, SolidMask) is null)
                return sight + hit.Distance;
        }
        return farthest;
    }

    // A mouse points exactly. A finger covers what it taps, so characters beside it count as well, and names of friends. With a mouse, these
    // names would be in the way in a crowd, where they float everywhere above the ground.
    Component? FindTouched(Vector2 point)
    {
        var characters = SceneManager.fieldPlayerManager;
        var beside = characters.GetFieldPlayerByScreenPosition(point, TapDistance, adjustRadius, EnableTouchNPCPredicate, other => EnableTouchOPCPredicate(other) || IsPrey(other))
            ?? characters.GetMonsterByScreenPosition(point, TapDistance, adjustRadius);
        return beside is not null && IsPrey(beside) ? beside : UIManager.inst.overheadRoot?.FindNamedPlayer(point, _ => true) ?? beside;
    }
}
