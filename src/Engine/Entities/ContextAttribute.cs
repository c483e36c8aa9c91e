namespace Slipline.Engine.Entities;

/// <summary>
/// Base of the attributes that put a component class into a context. The attribute's name names the context: from
/// <c>[Game(147)] class Speed : Data&lt;float&gt;</c> the generator writes the typed access to slot 147 of every game entity.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public abstract class ContextAttribute(string context, int index) : Attribute
{
    public string Context => context;
    public int Index => index;
}
