public static partial class StringTable
{
    public static string BasketIsEmpty = "", NothingSold = "", ParcelsAreEmpty = "", SoldOnMarket = "", FreeAgainTomorrow = "";
}
