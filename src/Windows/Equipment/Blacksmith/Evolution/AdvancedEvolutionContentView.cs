namespace GELM;

/// <summary>Page on which equipment is melted down for something new.</summary>
public sealed class AdvancedEvolutionContentView : BaseEvolutionContentView;
