using FurnitureControl;

// Finds the character that the player has selected by a tap or a button, and walks up to it if necessary.
public partial class PlayerController
{
    const float TALK_NPC_DISTANCE = 10, TALK_NPC_HEIGHT = 2, TALK_NPC_RADIUS = 1.5f;
    const float TalkReach = 2.5f, earshot = 3.5f, touch = 1;

    /// <summary>Seconds for which the talk button must rest after it was used in a window.</summary>
    const double TalkRest = 0.6;

    /// <summary>
    /// Seconds for which the talk button means the NPC whose name the player has just seen, although another one may be nearer by now.
    /// </summary>
    const double NameLasts = 0.25;

    /// <summary>Metres that are added to the distance of NPCs behind the player, so that NPCs in front are preferred.</summary>
    const float Behind = 3;

    /// <summary>
    /// Whether the talk button was pressed just now in a window. Players may press it once too often, and must not start the conversation
    /// again.
    /// </summary>
    public bool isTalkResting => Clock.Now < _talkPressedAt + TalkRest;

    /// <summary>NPC whom the main screen names as the talk button's partner, and when it has last done so.</summary>
    public (NPCController? Npc, double At) namedPartner { get; set; }

    /// <summary>
    /// Reacts to a tap on the screen: walks to a position, talks to an NPC, attacks an enemy, or opens the profile of another player.
    /// </summary>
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
            case FieldPlayerController foe when IsPrey(foe) && isMounted:
                InformTextWindow.ShowText(MountExec.getOffFirst, isDuplicationCheck: true);
                break;
            case FieldPlayerController foe when IsPrey(foe):
                Pursue(foe);
                break;
            // A tap during a fight moves the player away after the current attack, and does not start a conversation by mistake.
            case FieldPlayerController or null when isFighting:
                goal = ground;
                break;
            case FieldPlayerController other when other is NPCController || EnableTouchOPCPredicate(other):
                _way.Go(Transform.Position, other.Transform.Position, TalkReach, () => Talk(other));
                break;
            // During a fight, taps on friends do not open their profiles.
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
    /// Starts a conversation with an NPC in front of the player, unless the player is fighting or a monster is nearer. The key for it also
    /// triggers the shortcut bar; if the bar shows gestures, it plays a gesture instead, because gestures are meant for somebody in front.
    /// </summary>
    bool TalkAhead()
    {
        if (!isTalkKeyDown || !UIManager.MainUIFocused || EventSystem.Current?.Selected is not null || FindAddressedPartner() is not { } npc)
            return false;
        if (!isTalkResting)
            Talk(npc);
        return true;
    }

    static bool isTalkKeyDown => PadInput.GetButtonDown(PadInput.ActionType.Talk)
        || PadInput.GetButtonDown(PadInput.ActionType.Fire4) && ShortCutManager.m_inst is not { Mode: ShortcutMode.Emotion };

    /// <summary>
    /// Whether the key that was just pressed is used for the NPC or the piece of furniture in front of the player, and not for a slot.
    /// </summary>
    public bool isAddressing => isTalkKeyDown && FindAddressedPartner() is not null
        || PadInput.GetButtonDown(PadInput.ActionType.Talk) && FurnitureSensor.Current is { active_furniture: not null };

    // The NPC whose name is shown comes first.
    NPCController? FindAddressedPartner() =>
        namedPartner is ({ } npc, var at) && npc.Exists() && Clock.Now <= at + NameLasts && !foes.IsFightOn ? npc : FindTalkPartner();

    /// <summary>NPC to whom the player would talk if the key for it were pressed now.</summary>
    public NPCController? FindTalkPartner() =>
        !is_taking_screenshot && !foes.IsFightOn && GetTalkNPC() is { } npc && !IsMonsterNearer(npc) ? npc : null;

    bool IsMonsterNearer(NPCController npc) => IsMonsterWithin(Vector3.Distance(npc.Transform.Position, Transform.Position));

    /// <summary>Whether there is a living monster within this distance.</summary>
    public bool IsMonsterWithin(float distance) => SceneManager.mobManager.spownMonsterList
        .Exists(mob => mob.Exists() && !mob.isDead && Vector3.DistanceSquared(mob.Transform.Position, Transform.Position) < distance * distance);

    /// <summary>
    /// Nearest NPC to talk to. NPCs in front of the player are preferred. If an NPC is near, objects such as lamps and signposts count only
    /// if the player touches them.
    /// </summary>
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

    /// <summary>Whether a circle touches the line from a to b in the horizontal plane.</summary>
    public static bool LineCircleHitTest(Vector3 a, Vector3 b, Vector3 centre, float radius)
    {
        var line = new Vector2(b.X - a.X, b.Z - a.Z);
        var way = new Vector2(centre.X - a.X, centre.Z - a.Z);
        var length = line.LengthSquared();
        var along = length > 0 ? Math.Clamp(Vector2.Dot(line, way) / length, 0, 1) : 0;
        return Vector2.DistanceSquared(line * along, way) <= radius * radius;
    }

    /// <summary>Whether a tap on a character attacks it.</summary>
    bool IsPrey(FieldPlayerController character) => character.IsMob || character is { isDead: false } && character.IsFoeOf(this);

    // NPCs in a fort do not react to its attackers.
    static bool EnableTouchNPCPredicate(FieldPlayerController character) =>
        character is NPCController { IsForceDisp: true } && TowerAttackController.m_inst is not { IsAttackGuild: true };

    // Staff members can play the role of an NPC. The player talks to them as to that NPC.
    static bool EnableTouchOPCPredicate(FieldPlayerController character) => character.eventstaff_type != 0
        && SceneManager.fieldPlayerManager.GetEventStaffNPC(character.playerNo) is { isPermitLocale: true } role
        && role.CheckDispTime(SceneManager.serverTimeManager.EmulationTime);

    /// <summary>Turns to an NPC and starts the conversation, also while auto-play is paused.</summary>
    public void Talk(FieldPlayerController person)
    {
        if (!person.Exists())
            return;
        // Ends the pursuit of an enemy, which would go on while the player repairs a fort's gate.
        _quarry = null;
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
