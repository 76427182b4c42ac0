namespace LocalServer;

/// <summary>What characters have achieved.</summary>
public sealed class Deeds : Feature
{
    public Deeds(Server server) : base(server)
    {
        OnPlayer<AchieveClearListRequest>((player, request) =>
        {
            var isOwn = request.target_no == 0 || request.target_no == player.Character.No;
            player.Session.Send(new AchieveClearListResponsePacket
            {
                clear_achieveS = isOwn ? [.. player.Character.Achievements.Select(no => new AchieveClearInfo { achive_no = no })] : [],
            });
        });
        // No achievement asks for a talk yet.
        OnPlayer<AchieveEventRequest>((player, _) => player.Session.Send(new AchieveEventResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK }));
    }
}
