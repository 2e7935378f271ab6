using Valley.Engine;

namespace Valley.Client;

public static class Game
{
    /// <summary>What the first scene gives to everybody.</summary>
    public static class Client
    {
        public static int FPS { get; set; } = 60;

        public static Node? UIRoot { get; set; }

        public static float UIRootWidth { get; set; }

        public static float UIRootHeight { get; set; }

        public static Camera? UICamera { get; set; }

        public static Config? Config { get; set; }

        public static void Init()
        {
            Application.TargetFrameRate = FPS;
            UIRoot = Scenes.Find("UIRoot");
            UICamera = Scenes.Find<Camera>("UICamera");
            Config = Scenes.Find<Config>("QNFrame");
            if (UIRoot?.Rect is not { } rect) return;
            UIRootWidth = rect.Width;
            UIRootHeight = rect.Height;
        }
    }
}
