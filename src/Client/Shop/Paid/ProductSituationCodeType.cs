/// <summary>Where the player was when something was offered for money.</summary>
public enum ProductSituationCodeType
{
    character_select = 3,
}
