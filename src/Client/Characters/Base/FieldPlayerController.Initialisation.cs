// The same component becomes the own player or another one; monsters have a way of their own.
public partial class FieldPlayerController
{
    /// <summary>Forgets the last field.</summary>
    public void InitPC()
    {
        seatId = 0;
        m_condition_manager.StartNormal();
        InitBufInfo();
        InitPassibInfo();
        InitServerStatus();
        InitFinalStatus();
        (aliveTime, isDead) = (30, false);
        EndHitStop();
        (moveCancelTime, jumpCount, isLandingWaiting, isJumpRise) = (0, 0, false, false);
        (moveDirection, forceVelocity, blowedRestTime) = (Vector3.Zero, Vector3.Zero, 0);
        (isInitializedPos, moveToPosFinished, groundPos) = (false, true, new(float.NaN));
        ResetAliveTime();
        inputTypeQueue.Clear();
        EmotionInit();
        foreach (var state in charAnim?.States ?? [])
            state.Speed = 1;
        skillContoroler.StopSkill(true);
        SheatheCancel();
        WeaponDispChange(true);
        (rightWeaponObj, leftWeaponObj) = (null, null);
        attackCollisionManager.Dispose();
        InvincibleStop();
    }

    /// <summary>Becomes another player. Without a look it wears a plain body until one comes.</summary>
    public bool InitOPC(AvatarDisplay? look, byte rightWeaponCategory, byte leftWeaponCategory, ChrInfoResponsePacket info, bool ignoreRange)
    {
        Object.Layer = MorvikLayerMask.inst.PLAYER;
        ConstantData.runSpeed = GlobalResources.instance.fixedCameraSettingsData.GetPlayerRunSpeed(NetManager.inst.channelFieldNo);
        playerType = GameConstants.PlayerType.Opc;
        InitPC(info);
        isDead = stHpRate == 0;
        // None means that what makes him quick is told by itself, as rides are.
        if (info.move_speed_rate != 0)
            SetServerStatus_moveSpeed(info.move_speed_rate);
        SetPassib_chargeSpeed(info.base_chargeSpeed);
        ignore_range_disp = ignoreRange;
        isPartyMember = PartyManager.inst is { } party && party.IsPartyMember(playerNo);
        ResetAliveTime();
        if (look is not null)
            ReserveSetAvatarTask(look, rightWeaponCategory, leftWeaponCategory, SceneManager.inst.graphicConfig.GetAvatarQuality(this));
        else
            SetAvatar(avatargen.GetTempAvatarModel(avatargen.EmptyAvatarSexNo), null, GraphicConfig.QualityType.None);
        Init();
        ShareGroundWork();
        HideFromTheOutset();
        return true;
    }

    /// <summary>Takes over what the server says about the character.</summary>
    public void InitPC(ChrInfoResponsePacket info)
    {
        (seatId, playerNo, playerName) = (info.inSeatNumber, info.inPlayerNo, info.inCharaName ?? "");
        (guildNo, guildName, alliNo, guildJoinedTime) = (info.guild_no, info.guild_name ?? "", info.alli_no, info.join_date);
        (teamType, eventstaff_type, missionStartDate) = (info.teamType, info.eventstaff_type, info.missionStartDate);
        (stHpRate, stBaseLevel, jobNo) = (info.hp_rate_100, info.level, info.inProfession);
        (soloRankingTrophyId, avatarRankingRank) = (info.soloRankingTrophyId, info.lastNiceRankingWinnersRank);
        (ReincarnationCount, IsLevelMax, extraElementType) = (info.reincarnationCount, info.isLevelMaxBonus, info.equipElementTypeLv11Over);
        (avatarDisplay.hair_id_org, avatarDisplay.hair_color_id_org) = (info.inHairStyle, info.inHairColor);
        avatarDisplay.body_color_id_org = info.inBodyColor;
    }
}
