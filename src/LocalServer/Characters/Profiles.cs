namespace LocalServer;

/// <summary>Tells who a character is that somebody plays right now.</summary>
public sealed class Profiles : Feature
{
    public Profiles(Server server) : base(server) => OnPlayer<GetCharacterProfileRequest>((player, request) =>
    {
        var profile = new GetCharacterProfileRespons.CharacterProfileInfo { character_no = request.character_no };
        if (server.World.Players.FirstOrDefault(other => other.Character.No == request.character_no) is { } found)
        {
            (profile.character_name, profile.level) = (found.Character.Name, found.Character.Level);
            (profile.job_no, profile.job_level) = (found.Character.Job, found.Character.JobLevel);
            (profile.inspection_index, profile.equipRank) = (found.Status.inspection, found.Status.equipRank);
            (profile.is_login, profile.chanel_no) = (true, found.Field.Channel);
        }
        player.Session.Send(new GetCharacterProfileRespons { info = profile });
    });
}
