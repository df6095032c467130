namespace Kestrava.Game.Core;

/// <summary>Marks a field that a data file may leave out; the record then keeps the value it starts with.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute : Attribute;

/// <summary>Marks a field that no data file holds: the game fills it itself.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotInDataAttribute : Attribute;
