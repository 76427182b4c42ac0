/// <summary>
/// The game stays usable if the map on which a character stands cannot be loaded, because its download fails or the disk is full.
/// </summary>
public sealed class MissingMapTests() : FieldJourney(hasOwnContent: true)
{
    const int Meadow = 10101;

    [Fact]
    public void PlayerCanReturnToTownIfMapCannotBeLoadedAtLogin()
    {
        Places.At(Server, Meadow, 0).Put(Server.Characters.Find(Chosen.PlayerNo)!);
        File.Delete(Path.Combine(Served, "win1", GlobalResources.instance.fieldData.Find(Meadow)!.landscape + ".kiln3d"));
        LogIn();
        AnswerYes();
        Until(() => IsPlaying, "home");
        Assert.Equal((FieldSpecialElement.SystemFieldLoby.fieldId, Chosen.PlayerNo), (Net.channelFieldNo, Own.playerStatus.charaNo));
    }
}
