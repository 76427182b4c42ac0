// The character that the player means by a tap or by a button. It walks up to that one first.
public partial class PlayerController
{
    const float TALK_NPC_DISTANCE = 10, TALK_NPC_HEIGHT = 2, TALK_NPC_RADIUS = 1.5f;
    const float TalkReach = 2.5f, earshot = 3.5f, touch = 1;

    /// <summary>People behind the player count as this much farther away.</summary>
    const float Behind = 3;

    /// <summary>Goes where the screen was tapped; to somebody, to talk with him, and to a foe, to fight it. Of other players it shows who they are.</summary>
    public void TapPanel(Vector2 screenPosition)
    {
        if (SceneManager.invalidGamePlay || isDead || Camera.Main is not { } camera)
            return;
        var meant = FindMeant(screenPosition, camera, out var ground);
        var isFighting = skillContoroler.isAttacking() && _quarry is null;
        _quarry = null;
        if (autoGuideController.IsRunning)
            autoGuideController.StopNodeOnError(StringTable.GetStringTable(StringTable.TableData.AutoGuideUI1));
        switch (meant)
        {
            case FieldPlayerController foe when IsPrey(foe):
                Pursue(foe);
                break;
            // In a fight the button walks away after the blow, and talks to nobody by mistake.
            case FieldPlayerController or null when isFighting:
                goal = ground;
                break;
            case FieldPlayerController other when other is NPCController || EnableTouchOPCPredicate(other):
                _way.Go(Transform.Position, other.Transform.Position, TalkReach, () => Talk(other));
                break;
            // In a fight nobody wants to read who his friends are.
            case FieldPlayerController when foes.AreNear:
                goal = ground;
                break;
            case FieldPlayerController player:
                PlayerProfile.open(player.playerNo, null);
                break;
            default:
                goal = meant?.Transform.Position ?? ground;
                break;
        }
    }

    /// <summary>
    /// One key both talks and uses what lies on the bar. A person ahead comes first, unless a monster is nearer or there is a fight. A gesture is
    /// meant for somebody ahead, so that it is made.
    /// </summary>
    bool TalkAhead()
    {
        var isMeant = PadInput.GetButtonDown(PadInput.ActionType.Talk)
            || PadInput.GetButtonDown(PadInput.ActionType.Fire4) && ShortCutManager.m_inst is not { Mode: ShortcutMode.Emotion };
        if (!isMeant || EventSystem.Current?.Selected is not null || FindTalkPartner() is not { } npc)
            return false;
        Talk(npc);
        return true;
    }

    /// <summary>Whom the key for talking would address now.</summary>
    public NPCController? FindTalkPartner() =>
        !is_taking_screenshot && !foes.AreNear && GetTalkNPC() is { } npc && !IsMonsterNearer(npc) ? npc : null;

    bool IsMonsterNearer(NPCController npc) => IsMonsterWithin(Vector3.Distance(npc.Transform.Position, Transform.Position));

    /// <summary>Whether a living monster is closer than that.</summary>
    public bool IsMonsterWithin(float distance) => SceneManager.mobManager.spownMonsterList
        .Exists(mob => mob.Exists() && !mob.isDead && Vector3.DistanceSquared(mob.Transform.Position, Transform.Position) < distance * distance);

    /// <summary>The nearest one, above all ahead. Whoever stands beside somebody means him and no lamp or signpost, unless he touches it.</summary>
    public NPCController? GetTalkNPC()
    {
        var from = Transform.Position;
        var ahead = Transform.Position + Transform.Forward * TALK_NPC_DISTANCE;
        var near = SceneManager.npcManager
            .FindAll(npc => npc.Exists() && EnableTouchNPCPredicate(npc) && MathF.Abs(npc.Transform.Position.Y - from.Y) < TALK_NPC_HEIGHT
                && (LineCircleHitTest(from, ahead, npc.Transform.Position, TALK_NPC_RADIUS) || DistanceTo(npc) < earshot));
        if (near.Exists(npc => !npc.isObjNPC && DistanceTo(npc) < TalkReach))
            near.RemoveAll(npc => npc.isObjNPC && DistanceTo(npc) > touch);
        return near.MinBy(npc => DistanceTo(npc) is var distance
            && distance > touch && Vector3.Dot(npc.Transform.Position - from, Transform.Forward) < 0 ? distance + Behind : distance);

        float DistanceTo(NPCController npc) => Vector3.Distance(npc.Transform.Position, from);
    }

    /// <summary>Whether a circle touches a line, seen from above.</summary>
    public static bool LineCircleHitTest(Vector3 a, Vector3 b, Vector3 centre, float radius)
    {
        var line = new Vector2(b.X - a.X, b.Z - a.Z);
        var way = new Vector2(centre.X - a.X, centre.Z - a.Z);
        var length = line.LengthSquared();
        var along = length > 0 ? Math.Clamp(Vector2.Dot(line, way) / length, 0, 1) : 0;
        return Vector2.DistanceSquared(line * along, way) <= radius * radius;
    }

    /// <summary>Whether a tap on somebody is an attack.</summary>
    bool IsPrey(FieldPlayerController character) => character.IsMob || character is { isDead: false } && character.IsFoeOf(this);

    static bool EnableTouchNPCPredicate(FieldPlayerController character) => character is NPCController { IsForceDisp: true };

    // Members of the staff are talked to as the person for whom they stand.
    static bool EnableTouchOPCPredicate(FieldPlayerController character) => character.eventstaff_type != 0
        && SceneManager.fieldPlayerManager.GetEventStaffNPC(character.playerNo) is { isPermitLocale: true } role
        && role.CheckDispTime(SceneManager.serverTimeManager.EmulationTime);

    /// <summary>Turns to somebody and hears what he has to say, also while the guide waits.</summary>
    public void Talk(FieldPlayerController person)
    {
        if (!person.Exists())
            return;
        BreakEmotion();
        Face(person.Transform.Position - Transform.Position);
        DoIdling();
        if (person is NPCController npc)
            npc.ExecNPCTap(isForceTalk: true);
        else if (SceneManager.fieldPlayerManager.GetEventStaffNPC(person.playerNo) is { } role)
        {
            SceneManager.invalidGamePlay = !role.receive_damage;
            UIManager.MainUIVisible = false;
            StartTask(NPCController.Meet(role, 0, isForceTalk: true, person));
        }
    }
}
