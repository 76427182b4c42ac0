public static partial class StringTable
{
    public static string BasketIsEmpty = "", CannotBeWorn = "", NothingSold = "", ParcelsAreEmpty = "", SoldOnMarket = "", FreeAgainTomorrow = "",
        FewerInShop = "", DeedsBringSome = "", NothingToPartWith = "", GestureIsKnown = "", CostumeIsBought = "", LeavesBasket = "";
}
