import './openers'
