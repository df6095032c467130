namespace Kestrava.Game.Core;

/// <summary>A data file is missing or wrong. The message names the file, the line and what was expected.</summary>
public sealed class DataException(string message, Exception? cause = null) : Exception(message, cause);
