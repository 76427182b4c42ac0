namespace LocalServer;

/// <summary>What characters have achieved.</summary>
public sealed class Deeds : Feature
{
    public Deeds(Server server) : base(server) => OnPlayer<AchieveClearListRequest>((player, request) => player.Session.Send(new AchieveClearListResponsePacket
    {
        clear_achieveS = request.target_no == 0 || request.target_no == player.Character.No
            ? [.. player.Character.Achievements.Select(no => new AchieveClearInfo { achive_no = no })]
            : [],
    }));
}
