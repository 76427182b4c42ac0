public sealed class FrameCategoryView : FrameCategoryViewAbstract;
