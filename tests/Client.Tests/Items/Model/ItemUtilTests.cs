using static ItemElement;
using static ItemUtil;

public class ItemUtilTests : ItemTest
{
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, 1, 1)]
    [InlineData(1, 2, 6)]
    [InlineData(2, 2, 2)]
    [InlineData(4, 4, 4)]
    [InlineData(5, 5, 5)]
    [InlineData(6, 6, 6)]
    [InlineData(9, 9, 9)]
    [InlineData(14, 14, 6)]
    [InlineData(2, 17, 0)]
    [InlineData(3, 2, 0)]
    public void WeaponPairDeterminesDualWeaponType(int right, int left, int pair) => Assert.Equal(pair, GetDualTypeByCategory((NewItemSubKind)right, (NewItemSubKind)left));

    [Fact]
    public void UnarmedPlayerFightsWithBareHands() =>
        Assert.Equal((NewItemSubKind.KNUCKLE, NewItemSubKind.Non), (GetWeaponCategory(0), GetLeftWeaponCategory(0)));

    [Theory]
    [InlineData(10, 0, true, false, UseRecoveryItemState.HPMAX)]
    [InlineData(10, 0, false, true, UseRecoveryItemState.OK)]
    [InlineData(0, 10, false, true, UseRecoveryItemState.SPMAX)]
    [InlineData(10, 10, true, false, UseRecoveryItemState.OK)]
    [InlineData(10, 10, false, true, UseRecoveryItemState.OK)]
    [InlineData(10, 10, true, true, UseRecoveryItemState.HP_SPMAX)]
    [InlineData(0, 0, true, true, UseRecoveryItemState.OK)]
    public void RecoveryItemIsNotUsedAtFullHealthOrMana(int hp, int sp, bool isHpFull, bool isSpFull, UseRecoveryItemState state)
    {
        var item = new ItemElement { itemKind = NewItemKind.USE, itemsubKind = NewItemSubKind.RECOVERY, adjustHP = hp, adjustSP = sp };
        Assert.Equal(state, UseCheckRecoveryItem(item, isHpFull, isSpFull));
        item.itemKind = NewItemKind.WEAPON;
        Assert.Equal(UseRecoveryItemState.OK, UseCheckRecoveryItem(item, isHpFull, isSpFull));
    }

    [Fact]
    public void ItemIsReadyAgainAfterCooldown()
    {
        var item = new ItemInstance(new(), 5, 1);
        Assert.True(item.IsReadyInput);
        item.StartCoolTimeCount(0.05);
        GameLoop.Step();
        Assert.False(item.IsReadyInput);
        for (var i = 0; i < 5; i++)
            GameLoop.Step();
        Assert.True(item.IsReadyInput);
    }

    [Theory]
    [InlineData(0, 0, 0, 0, ItemInfo.SlotStateType.NoneSlot)]
    [InlineData(0, 4, 2, 1, ItemInfo.SlotStateType.AttachedSlot)]
    [InlineData(1, 4, 2, 1, ItemInfo.SlotStateType.SpaceSlot)]
    [InlineData(2, 4, 2, 1, ItemInfo.SlotStateType.LockedSlot)]
    [InlineData(4, 4, 2, 1, ItemInfo.SlotStateType.NoneSlot)]
    public void SlotStatesFollowUnlockedAndFilledCounts(int slot, int all, int open, int filled, ItemInfo.SlotStateType state) =>
        Assert.Equal(state, ItemInfo.GetSlotStateType(slot, all, open, filled));
}
