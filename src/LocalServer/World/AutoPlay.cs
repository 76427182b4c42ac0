using static Morvik.AutoGuide.AutoGuidePlayerController;

namespace LocalServer;

/// <summary>Tells other players whether a character is on auto-play. Auto-play ends when the character leaves the map.</summary>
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
    /// <summary>Kind of auto-play; 0 if it is off.</summary>
    public byte AutoState { get; set; }

    /// <summary>Whether auto-play is on, as 1 or 0, which is how player lists contain it.</summary>
    public byte AutoFlag => Math.Min(AutoState, (byte)1);
}
