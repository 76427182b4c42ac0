// Sets up player characters. The player's own character and other players use the same component. Monsters are set up elsewhere.
public partial class FieldPlayerController
{
    /// <summary>Resets the character when it enters a map.</summary>
    public void InitPC()
    {
        seatId = 0;
        m_condition_manager.StartNormal();
        InitBufInfo();
        InitPassibInfo();
        InitServerStatus();
        InitFinalStatus();
        aliveTime = 30;
        isDead = false;
        EndHitStop();
        moveCancelTime = 0;
        jumpCount = 0;
        isLandingWaiting = false;
        isJumpRise = false;
        moveDirection = Vector3.Zero;
        blowedRestTime = 0;
        isInitializedPos = false;
        moveToPosFinished = true;
        groundPos = new(float.NaN);
        ResetAliveTime();
        inputTypeQueue.Clear();
        EmotionInit();
        foreach (var state in charAnim?.States ?? [])
            state.Speed = 1;
        skillContoroler.StopSkill(true);
        SheatheCancel();
        WeaponDispChange(true);
        rightWeaponObj = null;
        leftWeaponObj = null;
        attackCollisionManager.Dispose();
        InvincibleStop();
    }

    /// <summary>Sets up this character as another player. Without an appearance it has a plain body until the server sends one.</summary>
    public bool InitOPC(AvatarDisplay? look, byte rightWeaponCategory, byte leftWeaponCategory, ChrInfoResponsePacket info, bool ignoreRange)
    {
        Object.Layer = MorvikLayerMask.inst.PLAYER;
        ConstantData.runSpeed = GlobalResources.instance.fixedCameraSettingsData.GetPlayerRunSpeed(NetManager.inst.channelFieldNo);
        playerType = GameConstants.PlayerType.Opc;
        InitPC(info);
        isDead = stHpRate == 0;
        // Ignores a speed factor of 0. The server then reports each effect on the speed separately, such as that of a mount.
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

    /// <summary>Applies the values that the server has sent for this character.</summary>
    public void InitPC(ChrInfoResponsePacket info)
    {
        seatId = info.inSeatNumber;
        playerNo = info.inPlayerNo;
        playerName = info.inCharaName ?? "";
        guildNo = info.guild_no;
        guildName = info.guild_name ?? "";
        alliNo = info.alli_no;
        guildJoinedTime = info.join_date;
        teamType = info.teamType;
        eventstaff_type = info.eventstaff_type;
        missionStartDate = info.missionStartDate;
        stHpRate = info.hp_rate_100;
        stBaseLevel = info.level;
        jobNo = info.inProfession;
        soloRankingTrophyId = info.soloRankingTrophyId;
        avatarRankingRank = info.lastNiceRankingWinnersRank;
        ReincarnationCount = info.reincarnationCount;
        IsLevelMax = info.isLevelMaxBonus;
        extraElementType = info.equipElementTypeLv11Over;
        // Keeps the hair and skin of a transformed character, because they belong to the shape that it currently has.
        if (isTransformed)
            return;
        avatarDisplay.hair_id_org = info.inHairStyle;
        avatarDisplay.hair_color_id_org = info.inHairColor;
        avatarDisplay.body_color_id_org = info.inBodyColor;
    }
}
