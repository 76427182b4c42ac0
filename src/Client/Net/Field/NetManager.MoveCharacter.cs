public partial class NetManager
{
    const float MostHeight = 1000, FloorLag = 0.8f;

    /// <summary>Moves a character to the position that the server has reported.</summary>
    public void MoveCharacter(SeatNo inSeatNumber, Vector3? pos, Vector3? rot, bool force_prefer = false, bool ignore_range = false)
    {
        if (!isLogined || Find(inSeatNumber, pos, force_prefer, ignore_range, rot) is not { } character)
            return;
        var rotation = rot ?? character.Transform.WorldAngles;
        var position = pos ?? character.Transform.Position;
        // The server uses extreme heights only to hide characters and to bring them back, so such a move is not shown as walking.
        if (pos is { Y: < -MostHeight or > MostHeight })
        {
            character.SetMoveImmediate(position, rotation);
            return;
        }
        if (character.IsOPC && (!character.isRendering || character.isEmotioning))
        {
            // Ignores small differences for characters on a moving floor, because the reported position is already out of date there.
            if (!character.moveFloor.onMoveFloor || !CommonUtilBase.IsDistanceInRangeXZ(position, character.Transform.Position, FloorLag))
                character.SetMoveImmediate(position, rotation);
        }
        else
            character.SetMoveTo(position, rotation);
        character.ResetAliveTime();
    }

    public void MoveCharacterImmediate(SeatNo inSeatNumber, Vector3 pos, bool force_prefer = false, bool ignore_range = false)
    {
        if (!isLogined || Find(inSeatNumber, pos, force_prefer, ignore_range, null) is not { } character)
            return;
        character.SetMoveImmediate(pos, character.Transform.WorldAngles);
        character.ResetAliveTime();
        SceneManager.mobManager.ExecuteSummonMobSpawnEvent(character);
        if (character is PlayerController own)
            own.OnWarped();
    }

    /// <summary>Sets the position of the player's character.</summary>
    public static void SetCharacterPosition(Vector3 position, bool adjustHeight)
    {
        const float groundRange = 100;
        if (adjustHeight)
            CommonUtilBase.AdjustHeight(ref position, groundRange);
        MyPlayer?.Transform.Position = position;
    }

    FieldPlayerController? Find(SeatNo seat, Vector3? position, bool isPreferred, bool ignoresRange, Vector3? rotation) => position is { } at
        ? GetFieldPlayerCtrlWithRequest(seat, at, isPreferred, ignoresRange, rotation)
        : FieldPlayerManager.inst.GetFieldPlayerBySeatId(seat);
}
