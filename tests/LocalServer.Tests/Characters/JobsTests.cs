using static ServerApiResult;

namespace LocalServer;

public sealed class JobsTests
{
    const int Novice = 1, Blade = 2, Skyarcher = 3, Unknown = 99, AnvilBlow = 201;

    [Fact]
    public void AJobIsTakenFromItsLevelOnAndLasts()
    {
        using var running = new RunningServer(isGame: true);
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"), channel: 1);
        var character = running.Server.World.Players.Single().Character;
        ServerApiResult Take(int job) => peer.Ask<JobChangeRespons>(new JobChangeRequest(job)).result;

        (character.Level, character.JobExp) = (4, 70);
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_LV, Take(Blade));
        character.Level = 5;
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Take(Unknown));
        Assert.Equal(GAMEAPIRESULT_OK, Take(Blade));
        Assert.Equal((Blade, 70), (character.Job, character.JobExp));
        Assert.Contains(AnvilBlow, running.Server.Skills.Learned(character));

        // Each job keeps what was reached in it.
        character.JobExp = 30;
        Assert.Equal(GAMEAPIRESULT_OK, Take(Skyarcher));
        Assert.Equal(GAMEAPIRESULT_OK, Take(Blade));
        Assert.Equal(30, character.JobExp);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Take(Novice));
        character.Level = running.Server.Tables.constData.reJobChangeLv + 1;
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Take(Skyarcher));

        running.Kill();
        using var again = Peer.SignedIn(running, peer.Account);
        Assert.Equal(Blade, Assert.Single(again.Ask<ChrListResponsePacket>(new ChrListRequestPacket()).inCharaInfo!).inJobNo);
    }
}
