/// <summary>
/// Follows one tap ripple frame by frame from its start at the touched point until it ends.
/// </summary>
public class TapEffectTests : WindowTest
{
    [Fact]
    public void TapRippleGrowsFadesAndEnds()
    {
        var effect = TapEffect.Create();
        effect.Emit(new Vector2(600, 300));
        Assert.True(Vector2.Distance(new(600, 300), Center(effect.tapImage)) < 0.1f);
        var scale = effect.tapImage.Rect.LocalScale.X;
        var alpha = effect.tapImage.Alpha;
        Assert.Equal((0.55f, 1f), (scale, alpha));
        // The ripple must grow and fade in each of these 17 frames. Two more frames, about 0.32
        // seconds in all, end it.
        for (var i = 0; i < 17; i++)
        {
            Step();
            Assert.True(effect.tapImage.Rect.LocalScale.X > scale && effect.tapImage.Alpha < alpha);
            scale = effect.tapImage.Rect.LocalScale.X;
            alpha = effect.tapImage.Alpha;
        }
        Assert.InRange(scale, 1.6f, 1.75f);
        Step(2);
        Assert.False(effect.effectActive);
    }
}
