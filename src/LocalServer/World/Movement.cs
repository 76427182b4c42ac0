namespace LocalServer;

/// <summary>Moves players, and shows their movement to all other players who see them.</summary>
public sealed class Movement : Feature
{
    public Movement(Server server) : base(server)
    {
        OnPlayer<MoveDetailRequestPacket>((player, move) =>
        {
            if (player.MoveTo(move.pos, move.rot))
                player.Field.Tell(player, player.Whereabouts);
        });
        OnPlayer<JumpRequestPacket>((player, jump) =>
        {
            if (!Places.IsReal(new(jump.outInputH, 0, jump.outInputV)) || !player.MoveTo(jump.outPos, player.Rotation))
                return;
            player.Jump(server.Time);
            player.Field.Tell(player, new JumpResponsePacket
            {
                inSeatNumber = player.Seat,
                inInputH = jump.outInputH,
                inInputV = jump.outInputV,
                inPos = player.Position,
            });
        });
        OnPlayer<RollingRequestPacket>((player, roll) =>
        {
            if (!player.MoveTo(roll.outPosition, roll.outRotation))
                return;
            player.Roll(server.Time);
            player.Field.Tell(player, new RollingResponsePacket
            {
                inSeatNumber = player.Seat,
                inRotation = roll.outRotation,
                inPos = player.Position,
            });
        });
        OnPlayer<AdjustMoveRequestPacket>((player, approach) =>
        {
            if (Places.IsReal(approach.outTarget) && player.MoveTo(approach.outPos, player.Rotation))
                player.Field.Tell(player, new AdjustMoveResponsePacket
                {
                    inSeatNumber = player.Seat,
                    inSkillID = approach.outSkillNo,
                    inTarget = approach.outTarget,
                    inPos = player.Position,
                    targetPostSelected = approach.targetPostSelected,
                });
        });
        OnPlayerNotice("SetObjRecieveRadius", (player, args) => player.Sight = args.Float(0));
    }
}
