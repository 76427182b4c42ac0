public sealed class EmotionEffectDataTests
{
    [Theory]
    [InlineData(0, "sparks")]
    [InlineData(299_999, "sparks")]
    [InlineData(300_000, "petals")]
    [InlineData(499_999, "petals")]
    [InlineData(500_000, null)]
    [InlineData(1_000_000, "sparks")]
    public void SameRandomValueGivesAllPlayersSameGestureEffect(int value, string? effect)
    {
        var table = new EmotionEffectData();
        table.Fill(new EmotionEffectElement { id = 1, effect_id = "sparks", probability = 30 },
            new EmotionEffectElement { id = 1, effect_id = "petals", probability = 20 });
        Assert.Equal(effect, table.GetRandomEffect(1, value)?.effect_id);
        Assert.Null(table.GetRandomEffect(2, value));
    }
}
