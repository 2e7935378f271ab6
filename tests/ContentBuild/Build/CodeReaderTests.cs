using Mono.Cecil;
using Valley.ContentBuild;

namespace Valley.Tests.ContentBuild;

public sealed class CodeReaderTests
{
    /// <summary>Or a change there would leave old art in the game.</summary>
    [Fact]
    public void CodeIsFoundWhicheverWayAPackerComesToIt()
    {
        using CodeReader reader = new();
        IEnumerable<MethodDefinition> found = reader.MethodsOf(typeof(Painter)).Where(method => method.DeclaringType.Name == nameof(Step));
        Assert.Equal([nameof(Step.InBase), nameof(Step.InKind), nameof(Step.InLambda), nameof(Step.InList), nameof(Step.OfInterface), nameof(Step.OfTypeArgument)], found.Select(method => method.Name).Order());
    }

    private static class Step
    {
        public static void InLambda() { }

        public static void InList() { }

        public static void InBase() { }

        public static void InKind() { }

        public static void OfInterface() { }

        public static void OfTypeArgument() { }

        public static void OfNobody() { }
    }

    private interface IBrush
    {
        void Paint();
    }

    private sealed class Broad : IBrush
    {
        public void Paint() => Step.OfInterface();
    }

    private struct Fine : IBrush
    {
        public readonly void Paint() => Step.OfTypeArgument();
    }

    private static class Palette
    {
        public static readonly Action[] All = [Step.InList];
    }

    private abstract class Scene
    {
        public static IEnumerable<object?> All => typeof(Scene).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Scene))).Select(Activator.CreateInstance);
    }

    private sealed class Meadow : Scene
    {
        public Meadow() => Step.InKind();
    }

    private abstract class Workshop
    {
        protected readonly IBrush Brush = new Broad();

        protected Workshop() => Step.InBase();
    }

    private sealed class Painter : Workshop, IContentPacker
    {
        public IEnumerable<PackJob> FindJobs(ContentSource content)
        {
            foreach (Action colour in Palette.All) yield return new PackJob("colour", [], _ => colour());
            yield return new PackJob("line", [], _ => Step.InLambda());
            yield return new PackJob("ground", [], _ => Brush.Paint());
            yield return new PackJob("rim", [], _ => With<Fine>());
            foreach (object? scene in Scene.All) yield return new PackJob($"{scene}", [], _ => { });
        }

        private static void With<T>() where T : IBrush, new() => new T().Paint();
    }
}
