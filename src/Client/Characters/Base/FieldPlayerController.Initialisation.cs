public partial class FieldPlayerController
{
    /// <summary>Forgets the last field.</summary>
    public void InitPC()
    {
        seatId = 0;
        isDead = false;
        ForgetMoves();
        EmotionInit();
        ResetAliveTime();
    }

    /// <summary>Takes over what the server says about the character.</summary>
    public void InitPC(ChrInfoResponsePacket info)
    {
        (seatId, playerNo, playerName) = (info.inSeatNumber, info.inPlayerNo, info.inCharaName ?? "");
        (guildNo, guildName, alliNo, guildJoinedTime) = (info.guild_no, info.guild_name ?? "", info.alli_no, info.join_date);
        (teamType, eventstaff_type, missionStartDate) = (info.teamType, info.eventstaff_type, info.missionStartDate);
        (stHpRate, stBaseLevel, jobNo) = (info.hp_rate_100, info.level, info.inProfession);
        (soloRankingTrophyId, avatarRankingRank) = (info.soloRankingTrophyId, info.lastNiceRankingWinnersRank);
        ReincarnationCount = info.reincarnationCount;
        IsLevelMax = info.isLevelMaxBonus;
        (avatarDisplay.hair_id_org, avatarDisplay.hair_color_id_org) = (info.inHairStyle, info.inHairColor);
        avatarDisplay.body_color_id_org = info.inBodyColor;
    }

    public virtual bool InitMob(MobInfoResponsePacket info)
    {
        (playerType, seatId, teamType) = (GameConstants.PlayerType.Mob, info.inSeatNumber, info.teamType);
        (stHpRate, stBaseLevel) = (info.hp_rate_100, info.level);
        return true;
    }
}
