/*
 * Turns three kinds of server packets into players, monsters and their looks on the map. Register
 * attaches the handlers when the module is loaded. The handlers for players and monsters look up
 * the client's own request for the seat, which supplies the position, the rotation and the
 * exemptions from the limits. They then filter out unwanted characters, ask NetManager whether
 * there is room, and only then create the character. A monster whose model is not loaded takes a
 * detour through AddWithModel and then passes all the checks again. Looks go to the character if
 * it is being rendered, and otherwise to opcManager for later.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static NetManager;
using static PacketType;

/// <summary>Adds other characters to the map once the server has reported who they are.</summary>
static class ArrivalPushes
{
    /// <summary>Position far outside the map, for characters whose real position is not known yet.</summary>
    static readonly Vector3 Nowhere = new(10000, 10000, -10000);

    static NetManager net => NetManager.inst;

    [ModuleInitializer]
    internal static void Register()
    {
        AddSystemPacket<ChrInfoResponsePacket>(PACKET_TYPE_CHRINFO_LIGHT, AddPlayer);
        AddSystemPacket<MobInfoResponsePacket>(PACKET_TYPE_MOBINFO, AddMonster);
        AddSystemPacket<ChrAvatarResponsePacket>(PACKET_TYPE_CHRAVATAR, Dress);
    }

    static void AddPlayer(ChrInfoResponsePacket info)
    {
        // Taken before any of the early returns, so this also happens for packets that are then
        // ignored. It is null if there was no request for the seat.
        var asked = net.TakeCharaInfoRequest(info.inSeatNumber);
        var others = SceneManager.opcManager;
        if (PlayerController.inst is not { } own || others.IsSpectator(info.teamType))
            return;
        // For the player's own character, only the charge speed is used.
        if (info.inPlayerNo == own.playerNo)
        {
            own.SetPassib_chargeSpeed(info.base_chargeSpeed);
            return;
        }
        if (others.GetOPCBySeatId(info.inSeatNumber) is { } known)
        {
            // Only updates the player's name, guild and job, because the player is already on the map.
            if (known.playerNo == info.inPlayerNo)
            {
                // Remembered before InitPC, which can change it. The avatar is rebuilt only if the
                // value differs afterwards.
                var hadAura = known.IsLevelMax;
                known.InitPC(info);
                if (known.IsLevelMax != hadAura)
                    known.BuildAvatarAnew();
                known.LifeBarUpdate(nameUpdate: true, iconUpdate: true);
            }
            return;
        }
        if (info.inSeatNumber == net.m_seatNo || OPCManager.CheckAddBlackListRegist(info.inPlayerNo))
            return;
        var position = asked?.position ?? Nowhere;
        var isStaff = asked is not null && info.eventstaff_type != 0;
        // Without a request, neither exemption can apply, and IsFar judges the position Nowhere.
        var ignoresRange = asked is { ignore_range: true } || isStaff;
        if (!ignoresRange && IsFar(position))
            return;
        // Staff, party members and forced requests are preferred when NetManager decides whether
        // there is room.
        var isPreferred = isStaff || asked is { forcePrefer: true } || PartyManager.inst?.IsPartyMember(info.inPlayerNo) == true;
        if (!net.CheckAddOtherPlayer(info.inSeatNumber, position, isPreferred, info.teamType))
        {
            // Only the flag of the request is noted here, not the preference that staff or party
            // members have.
            net.NoteRefusal(CharaInfoPlayerType.Opc, info.inSeatNumber, asked is { forcePrefer: true });
            return;
        }
        var player = others.AddNewOPC(info, position, asked?.chrInfoReqRot ?? Vector3.Zero, ignoresRange);
        player.ShowAutoIcon(info.autorun_status != 0);
        // A transformation takes precedence: if both IDs are set, the mount is not started.
        if (info.summoner_transform_id > 0)
            player.StartSummonerTransform(info.summoner_transform_id);
        else if (info.mount_id > 0)
            player.StartMount(info.mount_id, immediate: true);
        // Raised last, so that listeners get a player whose transformation or mount has already
        // been started.
        others.onAdd.Raise(player);
    }

    /// <summary>
    /// The request is taken only once, here. It is passed on as an argument so that the second
    /// attempt after loading a model still has its position and flags.
    /// </summary>
    static void AddMonster(MobInfoResponsePacket info) => AddMonster(info, net.TakeCharaInfoRequest(info.inSeatNumber));

    static void AddMonster(MobInfoResponsePacket info, CharaInfoRequest? asked)
    {
        var monsters = SceneManager.mobManager;
        // Ignores monsters without health and seats that already have a monster. The latter also
        // matters after a model was loaded, as the monster may have been added meanwhile.
        if (info.hp_rate_100 < 1 || PlayerController.inst is not { } own || monsters.FindSpownMonsterBySeatId(info.inSeatNumber) is not null)
            return;
        // A summoner number of 0 means that no player summoned the monster, so it must not count
        // as the player's own.
        var isOwn = info.playerSummonerCharaNo != 0 && info.playerSummonerCharaNo == own.playerNo;
        // Four separate reasons to ignore the monster, as && binds more tightly than ||. The
        // player's own summons skip the blacklist and the IsHarmless check, but not the job rank
        // check. That one is skipped while the player has no jobElement.
        if (!isOwn && OPCManager.CheckAddBlackListRegist(info.playerSummonerCharaNo)
            || GlobalResources.instance.monsterData.Find(info.inMonsterNumber) is not { } kind
            || own.jobElement is { } job && !kind.ContainShowJobRank(job.jobRank)
            || !isOwn && IsHarmless(info, kind, own))
            return;
        // The player's own summons can appear without a request, and then start at the player's
        // position. They are also exempt from the range check below.
        var position = asked?.position ?? (isOwn ? own.Transform.Position : Nowhere);
        if (!isOwn && asked is not { ignore_range: true } && IsFar(position))
            return;
        // Loading takes time, so this attempt ends here and the coroutine makes a new one.
        if (monsters.GetMonsterMesh(kind.msh_name) is null)
        {
            monsters.StartTask(AddWithModel(info, kind.msh_name, asked));
            return;
        }
        if (!net.CheckAddMob(info.inSeatNumber, position, asked is { forcePrefer: true }, isOwn))
        {
            net.NoteRefusal(CharaInfoPlayerType.Mob, info.inSeatNumber, asked is { forcePrefer: true });
            return;
        }
        var monster = monsters.AddNewMob(info.inSeatNumber, info.playerSummonerCharaNo, position);
        // A monster that could not be initialised is removed again, so that it does not keep the
        // seat occupied.
        if (!monster.InitMob(info, kind, monsters))
        {
            monsters.RemoveSpownMonster(monster);
            return;
        }
        monster.teamType = info.teamType;
        monster.ignore_range_disp = asked is { ignore_range: true };
        // The packet holds factors, while the buffs expect the difference from normal speed: 1.2
        // becomes 0.2, and 1 becomes 0. The maximum float as duration means that they practically
        // never run out.
        monster.SetSpeedBuf(info.moveSpeed - 1, float.MaxValue);
        monster.SetAttackSpeedBuf(info.attackSpeed - 1, float.MaxValue);
        monster.SetCastSpeedBuf(info.castSpeed - 1, float.MaxValue);
        monster.SetPositionImmediate(position, asked?.chrInfoReqRot ?? Vector3.Zero);
        monsters.ExecuteSummonMobSpawnEvent(monster);
        monsters.ExecuteSummonMobTeamEvent(monster);
        monsters.ExecuteSummonMobDispEvent(monster);
        monsters.NotifyAdded(monster);
    }

    // Monsters are not shown without a model, so the server's message is processed again once the model is loaded.
    static IEnumerator AddWithModel(MobInfoResponsePacket info, string model, CharaInfoRequest? asked)
    {
        var monsters = SceneManager.mobManager;
        yield return monsters.LoadMonsterResourceToCache(model);
        // Without this check, a missing model would make AddMonster start the loading again,
        // without end.
        if (monsters.GetMonsterMesh(model) is null)
            Log.Warning("field", $"Monster {info.inMonsterNumber} cannot be shown: its model '{model}' is missing.");
        else
            AddMonster(info, asked);
    }

    // Whether a monster is a trap or wall of the player's own team. In battles, a setting hides these.
    static bool IsHarmless(MobInfoResponsePacket info, MonsterElement kind, PlayerController own) =>
        OPCManager.inst.IsPvpField && SceneManager.inst.graphicConfig.showOnlyEffectiveSkills && kind.collision_id > 0 && info.teamType == own.teamType;

    /// <summary>
    /// The weapon categories are derived from the item numbers, and their effects are loaded even
    /// if the character is not on the map yet. The look of the player's own seat is ignored.
    /// </summary>
    static void Dress(ChrAvatarResponsePacket packet)
    {
        if (packet.inSeatNumber == net.m_seatNo)
            return;
        var look = new AvatarDisplay(packet, AvatarUtil.GetEquipId);
        var right = (byte)ItemUtil.GetWeaponCategory(packet.inRightweapon_no);
        var left = (byte)ItemUtil.GetLeftWeaponCategory(packet.inLeftweapon_no);
        var dual = ItemUtil.GetDualTypeByCategory((ItemElement.NewItemSubKind)right, (ItemElement.NewItemSubKind)left);
        SceneManager.effectManager.LoadEffectsByWeapon(right, dual, left);
        if (FieldPlayerManager.inst.GetFieldPlayerBySeatId(packet.inSeatNumber) is { isRendering: true } character)
            character.ReserveSetAvatarTask(look, right, left, SceneManager.inst.graphicConfig.GetAvatarQuality(character));
        else
            SceneManager.opcManager.AddAvatarInfoTemp(packet.inSeatNumber, look, right, left);
    }
}
