/// <summary>An option at hairdressers: a hair style, a face or a colour.</summary>
public interface IHairSatonTypeElement
{
    /// <summary>Number of the option in the table of looks.</summary>
    int ID { get; }

    /// <summary>Quest that has to be done before; 0 for none.</summary>
    int ClearQuest { get; }

    /// <summary>Item that the option costs in addition to gold; 0 for none.</summary>
    int ItemNo { get; }
    int ItemCount { get; }
    int Price { get; }
}
