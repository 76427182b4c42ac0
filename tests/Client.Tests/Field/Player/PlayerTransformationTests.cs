/// <summary>
/// A character that is transformed into a monster uses that monster's shortcut bar, and gets its own bar back afterwards.
/// </summary>
public sealed class PlayerTransformationTests : PlayerTest
{
    const int Sheep = 3, Bar = 4;

    static ShortcutMode Mode => ShortCutManager.m_inst!.Mode;

    /// <summary>
    /// Monster 99 has no row in the monster table, which holds only the sheep. Asking for it is
    /// expected to leave the normal bar in use and the character untransformed.
    /// </summary>
    [Theory]
    [InlineData(Sheep, ShortcutMode.Transform)]
    [InlineData(99, ShortcutMode.Normal)]
    public void TransformationUsesShortcutBarOfMonster(int monster, ShortcutMode mode)
    {
        var tables = GlobalResources.instance;
        tables.monsterData.Fill(new MonsterElement { monster_no = Sheep, msh_name = "sheep" });
        tables.fixedShortcutData.Fill(new FixedShortcutElement { fixedShortcutId = Bar, kind = ShortcutKind.Attack });
        own.StartSummonerTransform(new SummonerTransformElement
        {
            id = 1, fixedShortcutId = Bar, transformType = SummonerTransformElement.TransformType.Monster, transformTypeId = monster,
        });
        Play(1);
        // The bar and the transformed state are compared as a pair, because they have to change
        // together. After the end of the transformation both must be back, even in the case where
        // it never took effect.
        Assert.Equal((mode, mode == ShortcutMode.Transform), (Mode, own.isTransformed));
        own.EndSummonerTransform();
        Play(1);
        Assert.Equal((ShortcutMode.Normal, false), (Mode, own.isTransformed));
    }
}
