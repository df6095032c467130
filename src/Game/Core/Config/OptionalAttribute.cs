namespace Kestrava.Game.Core;

/// <summary>Marks a field that a data file may leave out; the record then keeps the value it starts with.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute : Attribute;
