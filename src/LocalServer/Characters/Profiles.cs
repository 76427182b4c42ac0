namespace LocalServer;

/// <summary>Tells who a character is that somebody plays right now, as far as that player wants it known.</summary>
public sealed class Profiles : Feature
{
    public Profiles(Server server) : base(server)
    {
        OnPlayer<GetCharacterProfileRequest>(Tell);
        OnPlayer<InspectionDisplayFlagRequestPacket>((player, _) =>
            player.Session.Send(new InspectionDisplayFlagResponsePacket { isRelease = !player.Character.HidesPower }));
        OnPlayer<InspectionDisplayRequestPacket>((player, request) =>
        {
            player.Character.HidesPower = !request.display;
            server.Characters.Save(player.Character);
            player.Session.Send(new InspectionDisplayResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK });
        });
    }

    void Tell(Player player, GetCharacterProfileRequest request)
    {
        var profile = new GetCharacterProfileRespons.CharacterProfileInfo { character_no = request.character_no };
        if (Server.World.Players.FirstOrDefault(other => other.Character.No == request.character_no) is { } found)
        {
            (profile.character_name, profile.level) = (found.Character.Name, found.Character.Level);
            (profile.job_no, profile.job_level) = (found.Character.Job, found.Character.JobLevel);
            (profile.inspection_index, profile.equipRank) = (found.Character.HidesPower && found != player ? 0 : found.Status.inspection, found.Status.equipRank);
            (profile.is_login, profile.chanel_no) = (true, found.Field.Channel);
        }
        player.Session.Send(new GetCharacterProfileRespons { info = profile });
    }
}
