// Finds the object at a point of the screen. A mouse click selects exactly the object under the pointer; a finger covers it, so nearby
// objects count as well.
public partial class PlayerController
{
    const float TapDistance = 30, adjustRadius = 0.3f;
    const float HalfBody = 0.4f, HalfPortal = 1.5f, PortalHeight = 5.5f;

    /// <summary>
    /// Metres within which friends in front of a character are ignored, because the player means the character behind them.
    /// </summary>
    const float Crowd = 4;

    /// <summary>Metres behind a wall, a hill or a house from which on characters count as hidden.</summary>
    const float HiddenBehind = 3;

    /// <summary>Limits for thin obstacles such as posts, rails and tree trunks, which do not hide objects behind them.</summary>
    const float Thin = 1.2f, Upright = 0.3f, Skin = 0.05f;

    /// <summary>Layers that block the view. The border of a map is invisible, so it does not block clicks.</summary>
    static readonly int SolidMask = Layers.Mask("Ground", "MoveFloor");

    /// <summary>
    /// Character or portal at a point of the screen. If it is null, the player has selected the ground at <paramref name="ground"/>.
    /// </summary>
    Component? FindMeant(Vector2 point, Camera camera, out Vector3? ground)
    {
        var (origin, direction) = camera.ScreenToRay(point);
        var sight = SightTo(origin, direction, camera.Far);
        ground = sight < camera.Far ? origin + direction * sight : null;
        var named = UIManager.inst.overheadRoot?.FindNamed(point);
        if (FindSeen(origin, direction, sight + HiddenBehind) is not { } seen)
            return named ?? FindNamedPlayer();
        // The name tag of one character may float in front of another character. If that one is an enemy, or an NPC beside the player, it
        // has priority over the name tag.
        if (named is null || seen is FieldPlayerController foe && IsPrey(foe) || HasUse(seen) && IsInTheWay(named))
            return seen;
        return DistanceTo(seen) < DistanceTo(named) ? seen : named;

        // In a crowd, names of players float everywhere, so they count only where no character or portal is visible.
        Component? FindNamedPlayer()
        {
            var beside = Input.Touches.Count > 0 ? FindBeside(point) : null;
            return beside is not null && IsPrey(beside) ? beside : UIManager.inst.overheadRoot?.FindNamedPlayer(point) ?? beside;
        }

        float DistanceTo(Component other) => Vector3.DistanceSquared(other.Transform.Position, Transform.Position);

        bool IsInTheWay(Component other) => other is FieldPlayerController friend and not NPCController && !IsPrey(friend) && !EnableTouchOPCPredicate(friend)
            && Vector3.Distance(friend.Transform.Position, seen.Transform.Position) < Crowd;
    }

    // Whether the player can use a character or an object. Signposts cannot be used, because they only have a text.
    static bool HasUse(Component thing) => thing is NPCController npc && (!npc.isObjNPC || npc.NpcElement.npcType != NPCType.None);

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

    Component? FindSeen(Vector3 origin, Vector3 direction, float sight)
    {
        var nearest = sight;
        var found = default(Component);
        foreach (var monster in SceneManager.mobManager.spownMonsterList)
        {
            if (!monster.Exists() || monster is not { isDead: false, isHiding: false } || monster.teamType == teamType || !IsNear(monster))
                continue;
            foreach (ref readonly var part in monster.damage_areaS.AsSpan())
                Take(monster, Vector3.Dot(part.Center - origin, direction), part.Center, part.Radius, part.Radius);
        }
        TakePlayers(IsPrey);
        foreach (var npc in SceneManager.npcManager.FindAll(npc => npc.Exists() && !npc.isObjNPC && EnableTouchNPCPredicate(npc) && IsNear(npc)))
            TakeUpright(npc, npc.tall, HalfBody);
        // Friends crowd around enemies, doors, and NPCs that the player talks to. They must not block clicks on any of these.
        if (FindTalkPartner() is { } partner && HasUse(partner))
        {
            TakeUpright(partner, partner.tall, HalfBody);
            if (found == partner)
                return partner;
        }
        if (found is null)
            TakeThings(HasUse);
        if (found is not FieldPlayerController foe || !IsPrey(foe))
        {
            if (found is not null)
                nearest -= Crowd;
            TakePlayers(other => !IsPrey(other));
        }
        // Signposts have lower priority than characters behind them.
        if (found is not null)
            return found;
        TakeThings(thing => !HasUse(thing));
        foreach (var portal in SceneManager.portalManager.Portal)
        {
            if (portal.Exists() && portal.Object.ActiveInHierarchy && !IsLookedPast(portal))
                TakeUpright(portal, PortalHeight, HalfPortal);
        }
        return found;

        // When players have just left a portal, it is behind them and its light surrounds the camera, so it cannot be clicked. A click on
        // its foot counts as a click on the ground.
        bool IsLookedPast(Component portal) =>
            Vector3.Dot(portal.Transform.Position - Transform.Position, Vector3.Normalize(direction with { Y = 0 })) < -2 * HalfPortal;

        bool IsNear(FieldPlayerController other) => Vector3.DistanceSquared(other.Transform.Position, Transform.Position) < TapDistance * TapDistance;

        void TakeThings(Predicate<NPCController> isAsked)
        {
            foreach (var thing in SceneManager.npcManager.FindAll(npc => npc.Exists() && npc.isObjNPC && EnableTouchNPCPredicate(npc) && IsNear(npc) && isAsked(npc)))
                TakeUpright(thing, thing.tall, HalfBody);
        }

        void TakePlayers(Predicate<FieldPlayerController> isAsked)
        {
            foreach (var other in SceneManager.opcManager.opcList)
            {
                if (other.Exists() && (other.isRendering || EnableTouchOPCPredicate(other)) && IsNear(other) && isAsked(other))
                    TakeUpright(other, other.tall, HalfBody);
            }
        }

        // Tests the point at which the line of sight passes nearest to the vertical axis of a standing character.
        void TakeUpright(Component body, float height, float halfWidth)
        {
            var foot = body.Transform.Position;
            var level = direction with { Y = 0 };
            if (level.LengthSquared() > 0)
                Take(body, Vector3.Dot(foot - origin, level) / level.LengthSquared(), foot + new Vector3(0, height / 2, 0), halfWidth, height / 2);
        }

        void Take(Component candidate, float distance, Vector3 middle, float halfWidth, float halfHeight)
        {
            var off = origin + direction * distance - middle;
            if (distance > 0 && distance < nearest && MathF.Abs(off.Y) < halfHeight && off.X * off.X + off.Z * off.Z < halfWidth * halfWidth)
            {
                nearest = distance;
                found = candidate;
            }
        }
    }

    FieldPlayerController? FindBeside(Vector2 point)
    {
        var characters = SceneManager.fieldPlayerManager;
        return characters.GetFieldPlayerByScreenPosition(point, TapDistance, adjustRadius, EnableTouchNPCPredicate, other => EnableTouchOPCPredicate(other) || IsPrey(other))
            ?? characters.GetMonsterByScreenPosition(point, TapDistance, adjustRadius);
    }
}
