// Reports hits to the server. Several clients see the same hit, so rules decide which one of them reports it.
public partial class AttackCollisionGroupInstance
{
    static bool EnableSummonMobHitType2 => GlobalResources.instance.constData.enableSummonMobHitType2;

    static SeatNo OwnSeat => PlayerController.inst.seatId;

    void Report(AttackCollisionInstance volume, AttackCollisionInstance.AttackHitResult hit)
    {
        var isFelt = EnableSummonMobHitType2 ? ReportType2(volume, hit) : ReportType1(volume, hit);
        if (isFelt && volume.atkCol.isDamageSkill)
            PlayerController.inst.playerCamera.CallShake(0, 0.2f, 0.5f, 0.04f, 1.5f, 0.05f, true, false);
    }

    // Reports a hit, and returns whether the player's own character takes part in it. If so, the camera shakes.
    bool ReportType1(AttackCollisionInstance volume, AttackCollisionInstance.AttackHitResult hit)
    {
        var owner = owner_opt!;
        var target = hit.player;
        if (target.summonMobInfo.isOwnSummonMob)
            SendSummonHit(volume, hit);
        else if (owner_seatId == OwnSeat)
        {
            if (volume.atkCol.isOwnerJudge || CanSendAttackRequest(target) && !target.summonMobInfo.isSummonMob)
                SendAttack(volume, hit);
            return true;
        }
        else if (owner.summonMobInfo.isOwnSummonMob)
        {
            if (CanSendAttackRequest(target) && !target.summonMobInfo.isSummonMob)
                SendSummonAttack(volume, hit);
        }
        else if (!target.IsOwnPC)
            SendAsBystander(volume, hit);
        else if (IsOwnDefence(volume))
        {
            SendDefense(volume, hit);
            return true;
        }
        return false;
    }

    bool ReportType2(AttackCollisionInstance volume, AttackCollisionInstance.AttackHitResult hit)
    {
        var owner = owner_opt!;
        var target = hit.player;
        if (target.summonMobInfo.isOwnSummonMob && owner.IsMob)
            SendSummonHit(volume, hit);
        else if (owner_seatId == OwnSeat)
        {
            if (volume.atkCol.isOwnerJudge || CanSendAttackRequest(target))
            {
                if (target.summonMobInfo.isSummonMob)
                    SendSummonHit(volume, hit);
                else
                    SendAttack(volume, hit);
            }
            return true;
        }
        else if (owner.summonMobInfo.isOwnSummonMob && owner.IsMob)
        {
            if (CanSendAttackRequest(target))
                SendSummonAttack(volume, hit);
        }
        else if (!target.IsOwnPC)
            SendAsBystander(volume, hit);
        else if (IsOwnDefence(volume))
        {
            if (owner.summonMobInfo.isSummonMob)
                SendSummonAttack(volume, hit);
            else
                SendDefense(volume, hit);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Whether the attacker's client may report a hit on this target. Hits on other players are normally reported by the target's client,
    /// but some maps and targets are exceptions.
    /// </summary>
    public static bool CanSendAttackRequest(FieldPlayerController target) =>
        !target.IsOPC || NetManager.inst.mapSpcState.force_send_self_collision || target.force_send_collision;

    // A hit that the player's own character answers with a counter skill does no damage and is not reported.
    static bool IsOwnDefence(AttackCollisionInstance volume) => !volume.atkCol.isOwnerJudge
        && !(volume.atkCol.isDamageSkill && PlayerController.inst.CheckAndReserveCounterSkill(volume.atkCol.hit_attribute_type));

    void SendAttack(AttackCollisionInstance volume, AttackCollisionInstance.AttackHitResult hit)
    {
        NetManager.inst.SendAttack(skill.skill_no, volume.atkCol.hit_area_no, hit.player.seatId, hit.damageRate, volume.position, volume.angles, hit.partsID);
        if (GameSystem.inst.dungeonController?.WhySheltered(hit.player) is { Length: > 0 } reason)
            InformTextWindow.ShowText(reason, isDuplicationCheck: true);
    }

    void SendDefense(AttackCollisionInstance volume, AttackCollisionInstance.AttackHitResult hit) =>
        NetManager.inst.SendDefense(skill.skill_no, volume.atkCol.hit_area_no, owner_seatId, hit.damageRate, volume.position, volume.angles, IsAlly(hit.player));

    void SendSummonAttack(AttackCollisionInstance volume, AttackCollisionInstance.AttackHitResult hit) => NetManager.inst.SendSummonMobAttack(
        skill.skill_no, volume.atkCol.hit_area_no, owner_seatId, hit.player.seatId, hit.damageRate, volume.position, volume.angles, hit.partsID);

    void SendSummonHit(AttackCollisionInstance volume, AttackCollisionInstance.AttackHitResult hit) => NetManager.inst.SendSummonMobDefense(
        skill.skill_no, volume.atkCol.hit_area_no, owner_seatId, hit.player.seatId, hit.damageRate, volume.position, volume.angles, IsAlly(hit.player));

    // Reports a hit between two other characters, if one of them is a monster that the player has summoned.
    void SendAsBystander(AttackCollisionInstance volume, AttackCollisionInstance.AttackHitResult hit)
    {
        if (hit.player.ownerSeatId == OwnSeat || owner_opt!.ownerSeatId == OwnSeat && !hit.player.IsOPC)
            NetManager.inst.SendPacket(new ThirdAttackRequestPacket(
                skill.skill_no, volume.atkCol.hit_area_no, owner_seatId, hit.player.seatId, hit.damageRate, volume.position, volume.angles));
    }
}
