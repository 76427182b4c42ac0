public sealed class FrameWindow : FrameWindowAbstract;
