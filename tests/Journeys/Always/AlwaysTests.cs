/// <summary>Some minutes of an ordinary life. The program in bench/Lives goes on for a night.</summary>
[Collection("engine")]
public sealed class AlwaysTests
{
    [Fact]
    public void WhatMustAlwaysHoldHolds()
    {
        using var life = new EverydayLife(seed: 109);
        life.Play(minutes: 2);
        Assert.True(life.Faults.Count == 0, string.Join("\n\n", life.Faults));
    }
}
