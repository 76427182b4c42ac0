public static partial class StringTable
{
    public static string
        EmptyPetCase = "", EmptyPetCaseAsk = "", PetCaseIsEmpty = "", NoOtherPet = "", OtherPetsAreBusy = "", LeavesItsCase = "", OutgrewItsCase = "",
        GrowsInItsCase = "";
}
