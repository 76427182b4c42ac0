/*
 * Checks which interface sounds are heard, and that a button makes a sound only while it is
 * enabled. The constructor records files for MenuSelect and Buy, so a type such as Gacha has
 * nothing to play.
 */
using static UISoundManager.SoundType;

public class UISoundManagerTests : SoundTest
{
    public UISoundManagerTests()
    {
        foreach (var type in (UISoundManager.SoundType[])[MenuSelect, Buy])
            Record(UISoundManager.resourcePathDic[type].path);
    }

    [Theory]
    [InlineData(MenuSelect, true)]
    [InlineData(Buy, true)]
    [InlineData(Yes, false)]
    [InlineData(Gacha, false)]
    public void OnlyAvailableInterfaceSoundsArePlayed(UISoundManager.SoundType type, bool isHeard)
    {
        UISoundManager.PlaySound(type);
        Assert.Equal(isHeard, UISoundManager.isPlaying);
        // The recorded sounds last one second, so the muted request that follows starts from
        // silence.
        Wait(2);
        Assert.False(UISoundManager.isPlaying);
        SceneManager.inst.uiSoundConfig.isMuteUi = true;
        UISoundManager.PlaySound(type);
        Assert.False(UISoundManager.isPlaying);
    }

    [Fact]
    public void ButtonsMakeSoundOnlyWhileEnabled()
    {
        var dialog = OkDialog.Create(null, "", "text");
        Settle();
        var part = Part<Button>(dialog, "button");
        var sound = part.Get<UISoundButton>()!;
        sound.soundType = No;
        part.Interactable = false;
        Click(part);
        Assert.False(UISoundManager.isPlaying);
        part.Interactable = true;
        Click(part);
        Assert.True(UISoundManager.isPlaying);
        // The type was set to No, for which no file is recorded. The button has changed it to
        // MenuSelect, which can be heard.
        Assert.Equal(MenuSelect, sound.soundType);
    }
}
