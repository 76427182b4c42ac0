// Reports to the server about the player's character. None of them has a response.
public partial class NetManager
{
    bool CountsHits => isLogin && !SceneManager.invalidGamePlay;

    /// <summary>Reports that the player's character hit another character or a monster.</summary>
    public void SendAttack(int skill_no, long hitAreaNo, SeatNo seatId, float length, Vector3 hit_pos, Vector3 col_angle, int partNumber)
    {
        if (CountsHits)
            SendPacket(new HitAttackRequestPacket(skill_no, hitAreaNo, seatId, length, hit_pos, col_angle, partNumber));
    }

    /// <summary>
    /// Reports that another character or a monster hit the player's character. While the player's character is invincible, only hits by
    /// allies' skills are reported.
    /// </summary>
    public void SendDefense(int skill_no, long hitAreaNo, SeatNo seatId, float length, Vector3 hit_pos, Vector3 col_angle, bool isAllyHit)
    {
        if (CountsHits && (isAllyHit || !isDamageAnnul))
            SendPacket(new HitDefenseRequestPacket(skill_no, hitAreaNo, seatId, length, hit_pos, col_angle));
    }

    public void SendSummonMobAttack(int skill_no, long hitAreaNo, SeatNo attackerSeatNumber, SeatNo defenderSeatNumber, float length, Vector3 hit_pos,
        Vector3 col_angle, int partNumber)
    {
        if (CountsHits)
            SendPacket(new SummonAttackRequestPacket(skill_no, hitAreaNo, attackerSeatNumber, defenderSeatNumber, length, hit_pos, col_angle, partNumber));
    }

    public void SendSummonMobDefense(int skill_no, long hitAraeNo, SeatNo attackerSeatNumber, SeatNo defenderSeatNumber, float length, Vector3 hit_pos,
        Vector3 col_angle, bool isAllyHit)
    {
        if (CountsHits && (isAllyHit || !isDamageAnnul))
            SendPacket(new SummonHitRequestPacket(skill_no, hitAraeNo, attackerSeatNumber, defenderSeatNumber, length, hit_pos, col_angle));
    }

    public void SendMove(Vector3 pos, Vector3 rot)
    {
        if (isLogined)
            SendPacket(new MoveDetailRequestPacket(pos, rot));
    }

    public void SendJump(float inputH, float inputV, Vector3 pos) => SendPacket(new JumpRequestPacket(inputH, inputV, pos));

    public void SendRolling(Vector3 rotation, Vector3 pos) => SendPacket(new RollingRequestPacket(rotation, pos));

    public void SendAdjustMove(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected) =>
        SendPacket(new AdjustMoveRequestPacket(skillNo, target, pos, tgtPosSelected));

    public void SendCastSpell(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected) =>
        SendPacket(new CastSpellRequestPacket(skillNo, target, pos, tgtPosSelected));

    public void SendInvokeSkill(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected) =>
        SendPacket(new InvokeSkillRequestPacket(skillNo, target, pos, tgtPosSelected));

    public void SendAutoState(int state) => SendPacket(new AutoHuntChangeStatusRequest(state));
}
