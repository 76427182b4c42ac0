namespace GELM;

/// <summary>The page of equipment that is melted down for something else.</summary>
public sealed class AdvancedEvolutionContentView : BaseEvolutionContentView;
