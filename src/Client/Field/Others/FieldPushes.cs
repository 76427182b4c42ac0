using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>What the server tells about others in the field.</summary>
static class FieldPushes
{
    /// <summary>Whoever nobody has seen is out of everybody's reach.</summary>
    static readonly Vector3 FarAway = new(10000, 10000, -10000);

    static NetManager net => NetManager.inst;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddSystemPacket<MoveDetailResponsePacket>(PACKET_TYPE_MOVE_DETAIL, move => net.MoveCharacter(move.inSeatNumber, move.inPos, move.inRot));
        NetManager.AddSystemPacket<MovePosShortResponsePacket>(PACKET_TYPE_MOVE_POS_SHORT,
            move => net.MoveCharacter(move.inSeatNumber, move.pos, null, move.force_prefer, move.ignore_range));
        NetManager.AddSystemPacket<MoveDirResponsePacket>(PACKET_TYPE_MOVE_DIR_Y,
            move => net.MoveCharacter(move.inSeatNumber, null, new(0, move.inRotY, 0), move.force_prefer, move.ignore_range));
        NetManager.AddSystemPacket<MoveLightResponsePacket>(PACKET_TYPE_MOVE_LIGHT,
            move => net.MoveCharacter(move.inSeatNumber, move.inPos, new(move.inRotX, move.inRotY, 0), move.force_prefer, move.ignore_range));
        NetManager.AddSystemPacket<ForceWarpResponsePacket>(PACKET_TYPE_FORCE_WARP,
            warp => net.MoveCharacterImmediate(warp.inSeatNumber, warp.inPos, warp.force_prefer, warp.ignore_range));
        NetManager.AddSystemPacket<MobfieldOutResponse>(PACKET_TYPE_MOBFIELDOUT, leaving =>
        {
            if (PlayerController.inst is not { } own || own.seatId != leaving.seatId)
                FieldPlayerManager.inst.Remove(leaving.seatId);
        });
        NetManager.AddSystemPacket<ChrInfoResponsePacket>(PACKET_TYPE_CHRINFO_LIGHT, AddPlayer);
        NetManager.AddSystemPacket<MobInfoResponsePacket>(PACKET_TYPE_MOBINFO, AddMonster);
        NetManager.AddSystemPacket<ChrAvatarResponsePacket>(PACKET_TYPE_CHRAVATAR, Dress);
        NetManager.AddSystemPacket<MobfieldChangeResponsePacket>(PACKET_TYPE_MOBFIELDCHANGE, order => net.FollowFieldChange(order));
        NetManager.AddSystemPacket<PortalTouchResposePacket>(PACKET_TYPE_PORTALTOUCH, _ => SceneManager.invalidGamePlay = false);
    }

    static void AddPlayer(ChrInfoResponsePacket info)
    {
        var asked = net.TakeCharaInfoRequest(info.inSeatNumber);
        if (PlayerController.inst is not { } own || info.inPlayerNo == own.playerNo || info.inSeatNumber == net.m_seatNo
            || SceneManager.opcManager.GetOPCBySeatId(info.inSeatNumber) != null)
            return;
        var position = asked?.position ?? FarAway;
        var isStaff = asked != null && info.eventstaff_type != 0;
        var ignoresRange = asked is { ignore_range: true } || isStaff;
        if (!ignoresRange && NetManager.IsFar(position)
            || !net.CheckAddOtherPlayer(info.inSeatNumber, position, isStaff || asked is { forcePrefer: true }, info.teamType))
            return;
        var player = SceneManager.opcManager.AddNewOPC(info, position, asked?.chrInfoReqRot ?? Vector3.Zero, ignoresRange);
        SceneManager.opcManager.onAdd.Raise(player);
    }

    static void AddMonster(MobInfoResponsePacket info)
    {
        var asked = net.TakeCharaInfoRequest(info.inSeatNumber);
        if (info.hp_rate_100 < 1 || PlayerController.inst is not { } own || SceneManager.mobManager.FindSpownMonsterBySeatId(info.inSeatNumber) != null
            || GlobalResources.instance.monsterData.Find(info.inMonsterNumber) is not { } kind || !kind.ContainShowJobRank(own.jobElement?.jobRank ?? 0))
            return;
        var isOwn = info.playerSummonerCharaNo == own.playerNo;
        var position = asked?.position ?? (isOwn ? own.Transform.Position : FarAway);
        if (!isOwn && asked is not { ignore_range: true } && NetManager.IsFar(position)
            || !net.CheckAddMob(info.inSeatNumber, position, asked is { forcePrefer: true }, isOwn))
            return;
        var monster = SceneManager.mobManager.AddNewMob(info.inSeatNumber, info.playerSummonerCharaNo, position);
        monster.InitMob(info);
        monster.ignore_range_disp = asked is { ignore_range: true };
        monster.SetMoveImmediate(position, asked?.chrInfoReqRot ?? Vector3.Zero);
        monster.StartTask(SceneManager.mobManager.GetMonsterMeshOrLoad(kind.msh_name, model => monster.SetAvatar(model.Clone())));
        SceneManager.mobManager.NotifyAdded(monster);
    }

    static void Dress(ChrAvatarResponsePacket look)
    {
        if (look.inSeatNumber != net.m_seatNo && SceneManager.opcManager.GetOPCBySeatId(look.inSeatNumber) is { } player)
            player.StartTask(AvatarUtil.SetAvatarTask(player, new AvatarDisplay(look, AvatarUtil.GetEquipId),
                SceneManager.inst.graphicConfig.GetAvatarQuality(player)));
    }
}
