namespace Valley.Battle;
public abstract class ScriptedHero { public abstract void Play(); }
