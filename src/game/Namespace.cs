namespace Quorel;
