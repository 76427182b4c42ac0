using static Morvik.AutoGuide.AutoGuidePlayerController;

namespace LocalServer;

/// <summary>Shows who lets the character play by itself. That ends with the field.</summary>
public sealed class AutoPlay : Feature
{
    public AutoPlay(Server server) : base(server) => OnPlayer<AutoHuntChangeStatusRequest>((player, request) =>
    {
        var isKnown = Enum.IsDefined((AutoType)request.autorun_status);
        Answer<AutoHuntChageStatusResponse>(player, isKnown ? ServerApiResult.GAMEAPIRESULT_OK : ServerApiResult.GAMEAPIRESULT_FAIL);
        if (!isKnown || player.AutoState == request.autorun_status)
            return;
        player.AutoState = request.autorun_status;
        player.Field.Tell(player, new AutoHuntStatusNotice { target_seat_no = player.Seat, autohunt_status = player.AutoState });
    });
}

public partial class Player
{
    /// <summary>How it plays by itself; 0 for not at all.</summary>
    public byte AutoState { get; set; }

    /// <summary>The same for lists of players: 1 or 0.</summary>
    public byte AutoFlag => Math.Min(AutoState, (byte)1);
}
