namespace Slipline.Engine.Entities;

/// <summary>
/// Base of the marks that put a component class into a context. The name of the mark names the context: from
/// <c>[Game(147)] class Speed : Data&lt;float&gt;</c> the build writes the typed access to slot 147 of every game entity.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public abstract class ContextAttribute(string context, int index) : Attribute
{
    public string Context => context;
    public int Index => index;
}
