public sealed class ProfileIconTests : FieldTest
{
    // Rows are reused for other players and guilds, and the server has not answered yet.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SignReplacesFormerPictureWhileNextOneLoads(bool isGuild)
    {
        var icon = UIUtil.CreateUI<ProfileIcon>("GELM/OverheadPanel/MaskedOverheadProfileIcon_Large");
        var sign = icon.Get<Image>()!;
        icon.SetGuildGuildIcon(new(1, [uint.MaxValue], "former picture"));
        Assert.Equal((true, Color.Clear), (icon.iconImage.Enabled, sign.Tint));

        icon.StartTask(isGuild ? icon.LoadGuildIconImage(7) : icon.LoadPlayerIconImage(7, isForce: false));
        GameLoop.Step();
        Assert.Equal((false, Color.White), (icon.iconImage.Enabled, sign.Tint));
    }
}
